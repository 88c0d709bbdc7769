using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure.Tests;

/// <summary>
/// Tests for the dancer patterns in the conga line game. In a pattern string, each letter stands for a dancer, such as M for a monkey, and
/// each dot for an empty place.
/// </summary>
public sealed class CongaPatternTests
{
    /// <summary>Number of random patterns tested for each level.</summary>
    const int RandomPatterns = 60;

    /// <summary>All animals that dance in the conga line.</summary>
    static readonly AnimalOption[] animals =
        [.. Enum.GetValues<CongaAnimalID>().Where(static id => id > CongaAnimalID.Human).Select(CreateOption)];

    [Theory]
    [InlineData("MLS", ".....")]
    [InlineData("MLS", "ML...")]
    [InlineData("MLS", "M.LS.")]
    [InlineData("MLMS", ".MLMS")]
    [InlineData("MLMST", "MLMST")]
    public void The_first_dancers_of_a_pattern_are_in_order_with_or_without_gaps(string pattern, string vine) =>
        Assert.True(PatternOf(pattern).IsInOrder(Read(vine)));

    [Theory]
    [InlineData("MLS", "MLSH.")]
    [InlineData("MLS", "M.S..")]
    [InlineData("MLMST", ".MLMS")]
    public void A_superfluous_dancer_or_a_missing_dancer_without_a_place_breaks_the_order(string pattern, string vine) =>
        Assert.False(PatternOf(pattern).IsInOrder(Read(vine)));

    [Theory]
    [InlineData("MLS", "M.LS.")]
    [InlineData("MLMS", ".MLMS")]
    [InlineData("MLMST", "MLMST")]
    public void A_pattern_is_complete_when_all_its_dancers_are_on_the_vine(string pattern, string vine) =>
        Assert.True(PatternOf(pattern).IsComplete(Read(vine)));

    [Theory]
    [InlineData("MLS", ".....")]
    [InlineData("MLS", "ML...")]
    [InlineData("MLS", "M.S..")]
    [InlineData("MLS", "MLSH.")]
    [InlineData("MLMST", ".MLMS")]
    public void A_pattern_with_missing_or_superfluous_dancers_is_incomplete(string pattern, string vine) =>
        Assert.False(PatternOf(pattern).IsComplete(Read(vine)));

    [Theory]
    [InlineData("MLS", "M....")]
    [InlineData("MLS", "...M.", 3)]
    [InlineData("MLS", "L...S", 0)]
    [InlineData("MLS", "T.M..", 0)]
    [InlineData("MLS", "MSL..", 1)]
    [InlineData("MLS", "LMLS.", 0)]
    [InlineData("MLMS", ".M.M.")]
    [InlineData("MLMST", ".M.S.", 1)]
    public void Dancers_in_impossible_places_must_leave_the_vine(string pattern, string vine, params int[] impossiblePoints)
    {
        var ids = Read(vine);
        var dancerPoints = Enumerable.Range(0, ids.Length).Where(point => ids[point] != CongaAnimalID.None);

        Assert.Equal(impossiblePoints, dancerPoints.Where(point => !PatternOf(pattern).IsWellPlaced(ids, point)));
    }

    [Theory]
    [InlineData("MLS", ".....", '.')]
    [InlineData("MLS", "M....", 'L')]
    [InlineData("MLS", "M.L..", 'S')]
    [InlineData("MLS", "MLS..", '.')]
    public void The_next_dancer_follows_from_the_dancers_on_the_vine(string pattern, string vine, char next) =>
        Assert.Equal(Read(next.ToString())[0], PatternOf(pattern).GetNextAnimal(Read(vine)));

    [Fact]
    public void Patterns_have_the_pairs_and_triples_that_their_level_asks_for()
    {
        for (int pattern = 0; pattern < RandomPatterns; pattern++)
        {
            Assert.Equal([1, 1, 1], DrawAndCountSpecies(new(3, 3)));
            Assert.Equal([2, 1, 1], DrawAndCountSpecies(new(4, 3, RandomPairs: true)));
            Assert.Equal([2, 2, 1], DrawAndCountSpecies(new(5, 3, RandomPairs: true)));
            Assert.Equal([3, 2], DrawAndCountSpecies(new(5, 2, RandomPairs: true, RandomThrees: true)));
        }

        // Creates a random pattern, and returns how often each species occurs in it, in descending order.
        static IEnumerable<int> DrawAndCountSpecies(LevelSettings level)
        {
            var species = level.CreatePattern(animals).GroupBy(static option => option.AnimalID);
            return species.Select(static group => group.Count()).OrderDescending();
        }
    }

    [Fact]
    public void The_same_child_never_appears_twice_in_a_pattern()
    {
        LevelSettings level = new(5, 3, RandomPairs: true);
        AnimalOption[] children = [CreateOption(CongaAnimalID.Human), CreateOption(CongaAnimalID.Human), CreateOption(CongaAnimalID.Human)];

        for (int pattern = 0; pattern < RandomPatterns; pattern++)
        {
            var drawnChildren = level.CreatePattern([.. animals, .. children]).FindAll(children.Contains);
            Assert.Equal(drawnChildren.Count, drawnChildren.Distinct(ReferenceEqualityComparer.Instance).Count());
        }
    }

    static AnimalOption CreateOption(CongaAnimalID id) => new(id, Texture.FromDrawing(width: 1, height: 1, static _ => { }), $"{id}");

    static CongaPattern PatternOf(string pattern) => new(Read(pattern));

    static CongaAnimalID[] Read(string text) => [.. text.Select(static letter => letter switch
    {
        'H' => CongaAnimalID.Human,
        'J' => CongaAnimalID.Jaguar,
        'L' => CongaAnimalID.Llama,
        'M' => CongaAnimalID.Monkey,
        'S' => CongaAnimalID.Sloth,
        'T' => CongaAnimalID.Toucan,
        _ => CongaAnimalID.None,
    })];
}
