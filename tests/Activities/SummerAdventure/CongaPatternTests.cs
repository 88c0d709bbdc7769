using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure.Tests;

/// <summary>
/// Tests of the dancer patterns. In the texts, each letter is a dancer, such as M for a monkey, and each dot is a free place.
/// </summary>
public sealed class CongaPatternTests
{
    [Theory]
    [InlineData("MLS", ".....", true, false)]
    [InlineData("MLS", "M.LS.", true, true)]
    [InlineData("MLS", "MLSH.", false, false)]
    [InlineData("MLS", "ML...", true, false)]
    [InlineData("MLS", "M.S..", false, false)]
    [InlineData("MLMS", ".MLMS", true, true)]
    [InlineData("MLMST", ".MLMS", false, false)]
    [InlineData("MLMST", "MLMST", true, true)]
    public void Order_and_number_of_the_dancers_count_but_gaps_do_not(string pattern, string vine, bool isInOrder, bool isComplete)
    {
        Assert.Equal(isInOrder, PatternOf(pattern).IsInOrder(Read(vine)));
        Assert.Equal(isComplete, PatternOf(pattern).IsComplete(Read(vine)));
    }

    // In the expected result, a plus marks a dancer who may stay, and a minus one who must leave.
    [Theory]
    [InlineData("MLS", "M....", "+....")]
    [InlineData("MLS", "...M.", "...-.")]
    [InlineData("MLS", "L...S", "-...+")]
    [InlineData("MLS", "T.M..", "-.+..")]
    [InlineData("MLS", "MSL..", "+-+..")]
    [InlineData("MLS", "LMLS.", "-+++.")]
    [InlineData("MLMS", ".M.M.", ".+.+.")]
    [InlineData("MLMST", ".M.S.", ".-.+.")]
    public void Dancers_in_impossible_places_must_leave_the_vine(string pattern, string vine, string expected)
    {
        var ids = Read(vine);
        for (int i = 0; i < ids.Length; i++)
            if (expected[i] != '.') Assert.True(expected[i] == '+' == PatternOf(pattern).IsWellPlaced(ids, i), $"{vine[i]} at point {i}");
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
        AnimalOption[] animals = [.. Enum.GetValues<CongaAnimalID>().Where(static id => id > CongaAnimalID.Human).Select(Option)];
        AnimalOption[] all = [.. animals, Option(CongaAnimalID.Human), Option(CongaAnimalID.Human), Option(CongaAnimalID.Human)];
        for (int i = 0; i < 60; i++)
        {
            Assert.Equal("1 1 1", Kinds(new(3, 3)));
            Assert.Equal("2 1 1", Kinds(new(4, 3, RandomPairs: true)));
            Assert.Equal("2 2 1", Kinds(new(5, 3, RandomPairs: true)));
            Assert.Equal("3 2", Kinds(new(5, 2, RandomPairs: true, RandomThrees: true)));
            // The same child never appears twice in a pattern.
            var children = new LevelSettings(5, 3, RandomPairs: true).Draw(all)
                .FindAll(static option => option.AnimalID == CongaAnimalID.Human);
            Assert.Equal(children.Count, children.Distinct(ReferenceEqualityComparer.Instance).Count());
        }

        string Kinds(LevelSettings level) =>
            string.Join(' ', level.Draw(animals).GroupBy(static option => option.AnimalID).Select(static group => group.Count())
            .OrderDescending());

        static AnimalOption Option(CongaAnimalID id) => new(id, Texture.FromDrawing(1, 1, static _ => { }), $"{id}");
    }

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
