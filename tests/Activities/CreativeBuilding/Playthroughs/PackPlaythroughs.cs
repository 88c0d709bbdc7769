using static Mobbi.MobbiIAPProductID;

namespace Mobbi.CreativeBuilding.Tests;

/// <summary>
/// Base class for automated playthroughs of the puzzle packs. Skips the two end-to-end tests that
/// <see cref="CreativeBuildingPlaythroughTests"/> already runs.
/// </summary>
abstract class PackPlaythrough(MobbiIAPProductID pack) : BookPlaythrough($"{pack}")
{
    protected override bool RunsTrial(string trial) => trial is not ("start 16:9" or "start 4:3");
}

sealed class NumbersPlaythrough() : PackPlaythrough(Puzzle_Numbers);

sealed class SummerPlaythrough() : PackPlaythrough(Puzzle_Summer);

sealed class AnimalsPlaythrough() : PackPlaythrough(Puzzle_Animals);

sealed class CakesPlaythrough() : PackPlaythrough(Puzzle_Cakes);

sealed class WinterPlaythrough() : PackPlaythrough(Puzzle_Winter);

sealed class RainbowsPlaythrough() : PackPlaythrough(Puzzle_Rainbows);

sealed class SpringPlaythrough() : PackPlaythrough(Puzzle_Spring);

sealed class BathPlaythrough() : PackPlaythrough(Puzzle_Bath);

sealed class SeasidePlaythrough() : PackPlaythrough(Puzzle_Seaside);

sealed class WildPlaythrough() : PackPlaythrough(Puzzle_Wild);

sealed class BooPlaythrough() : PackPlaythrough(Puzzle_Boo);

sealed class NorthPolePlaythrough() : PackPlaythrough(Puzzle_NorthPole);
