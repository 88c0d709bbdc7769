using Mobbi;
using static Mobbi.MobbiIAPProductID;

namespace Toybox.Activities.Tests;

/// <summary>
/// Base class for automated playthroughs of the puzzle packs. Skips the two trials that <see cref="CreativeBuildingTrials"/> already runs.
/// </summary>
abstract class PackRound(MobbiIAPProductID pack) : BookRound($"{pack}")
{
    protected override bool RunsTrial(string trial) => trial is not ("start 16:9" or "start 4:3");
}

sealed class NumbersRound() : PackRound(Puzzle_Numbers);

sealed class SummerRound() : PackRound(Puzzle_Summer);

sealed class AnimalsRound() : PackRound(Puzzle_Animals);

sealed class CakesRound() : PackRound(Puzzle_Cakes);

sealed class WinterRound() : PackRound(Puzzle_Winter);

sealed class RainbowsRound() : PackRound(Puzzle_Rainbows);

sealed class SpringRound() : PackRound(Puzzle_Spring);

sealed class BathRound() : PackRound(Puzzle_Bath);

sealed class SeasideRound() : PackRound(Puzzle_Seaside);

sealed class WildRound() : PackRound(Puzzle_Wild);

sealed class BooRound() : PackRound(Puzzle_Boo);

sealed class NorthPoleRound() : PackRound(Puzzle_NorthPole);
