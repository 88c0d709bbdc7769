using Mobbi;
using static Mobbi.MobbiIAPProductID;

namespace Toybox.Activities.Tests;

/// <summary>The packs are content for one game. Only those with bricks or stars of another kind go through all trials again.</summary>
abstract class PackRound(MobbiIAPProductID pack, bool isThorough = false) : BookRound($"{pack}")
{
    protected override bool Undergoes(string trial) => isThorough || trial is "start 21:9" or "child";
}

sealed class NumbersRound() : PackRound(Puzzle_Numbers);

sealed class SummerRound() : PackRound(Puzzle_Summer);

sealed class AnimalsRound() : PackRound(Puzzle_Animals);

sealed class CakesRound() : PackRound(Puzzle_Cakes, isThorough: true);

sealed class WinterRound() : PackRound(Puzzle_Winter);

sealed class RainbowsRound() : PackRound(Puzzle_Rainbows);

sealed class SpringRound() : PackRound(Puzzle_Spring);

sealed class BathRound() : PackRound(Puzzle_Bath);

sealed class SeasideRound() : PackRound(Puzzle_Seaside);

sealed class WildRound() : PackRound(Puzzle_Wild);

sealed class BooRound() : PackRound(Puzzle_Boo, isThorough: true);

sealed class NorthPoleRound() : PackRound(Puzzle_NorthPole);
