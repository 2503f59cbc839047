-- How often each variant was won, and with how many steps and magnets.
SELECT LevelDupId AS Variant,
       SUM(StepNum = 1) AS Wins,
       ROUND(1.0 * COUNT(*) / SUM(StepNum = 1), 1) AS Steps,
       ROUND(1.0 * SUM(ActionNum = 5) / SUM(StepNum = 1), 1) AS Magnets
FROM UserActionMeta
GROUP BY LevelDupId
ORDER BY Magnets, Variant;
