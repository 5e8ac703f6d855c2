/*
 * Runs one balance study that the command line names: the first argument picks a method from a
 * table, an optional second one sets how many fights that method is given. Arguments that don't
 * fit print the usage text and end with exit code 1; a study that ran ends with 0.
 */
using Figwick.Balance;

Dictionary<string, Action<int>> studies = new()
{
    ["habits"] = Studies.WhatHabitsPay, ["kinds"] = Studies.HowKindsFare, ["street"] = Studies.HowTheStreetRises,
    ["ladders"] = Studies.HowTheLaddersRise, ["rules"] = Studies.HowTheRulesWeigh, ["alone"] = Studies.WhoWinsAlone,
};
int fights = 200;
// Without a second argument `fights` keeps its 200. `TryParse` overwrites it even on failure, but
// then this branch returns before it is used.
if (args.Length is 0 or > 2 || !studies.TryGetValue(args[0], out Action<int>? study)
    || args.Length == 2 && (!int.TryParse(args[1], out fights) || fights < 1))
{
    Console.WriteLine("""
        Balance STUDY [FIGHTS]    plays so many fights for each figure; of 200, a share is right to about 7 points
          habits    what saving up, varying, reading the opponent, swapping and collecting are worth
          kinds     the computer against itself: how long fights last, which kinds win, which abilities it uses
          street    each rival against a team that has beaten the ones before
          ladders   each tournament, climbed by any six figures of the level that it is meant for
          rules     each rule of the wheel, behind the easy door and behind the hard one
          alone     each kind by itself against the story's last opponent, with the first button that lights up
        """);
    return 1;
}
study(fights);
return 0;
