using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure.Tests;

/// <summary>Letters stand for dancers: M is a monkey, and a point is a free place.</summary>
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
    public void Order_and_number_count_and_gaps_do_not(string pattern, string vine, bool isInOrder, bool isComplete)
    {
        Assert.Equal(isInOrder, Of(pattern).IsInOrder(Read(vine)));
        Assert.Equal(isComplete, Of(pattern).IsComplete(Read(vine)));
    }

    // The second text tells with a plus who may stay.
    [Theory]
    [InlineData("MLS", "M....", "+....")]
    [InlineData("MLS", "...M.", "...-.")]
    [InlineData("MLS", "L...S", "-...+")]
    [InlineData("MLS", "T.M..", "-.+..")]
    [InlineData("MLS", "MSL..", "+-+..")]
    [InlineData("MLS", "LMLS.", "-+++.")]
    [InlineData("MLMS", ".M.M.", ".+.+.")]
    [InlineData("MLMST", ".M.S.", ".-.+.")]
    public void Who_hangs_where_he_cannot_belong_has_to_go(string pattern, string vine, string expected)
    {
        var ids = Read(vine);
        for (int i = 0; i < ids.Length; i++)
            if (expected[i] != '.') Assert.True(expected[i] == '+' == Of(pattern).IsWellPlaced(ids, i), $"{vine[i]} at point {i}");
    }

    [Theory]
    [InlineData("MLS", ".....", '.')]
    [InlineData("MLS", "M....", 'L')]
    [InlineData("MLS", "M.L..", 'S')]
    [InlineData("MLS", "MLS..", '.')]
    public void The_next_one_is_known_as_soon_as_somebody_hangs(string pattern, string vine, char next) =>
        Assert.Equal(Read(next.ToString())[0], Of(pattern).NextAfter(Read(vine)));

    [Fact]
    public void Patterns_have_the_pairs_and_threes_that_their_level_asks_for()
    {
        AnimalOption[] animals = [.. Enum.GetValues<CongaAnimalID>().Where(static id => id > CongaAnimalID.Human).Select(Option)];
        AnimalOption[] all = [.. animals, Option(CongaAnimalID.Human), Option(CongaAnimalID.Human), Option(CongaAnimalID.Human)];
        for (int i = 0; i < 60; i++)
        {
            Assert.Equal("1 1 1", Kinds(new(3, 3)));
            Assert.Equal("2 1 1", Kinds(new(4, 3, RandomPairs: true)));
            Assert.Equal("2 2 1", Kinds(new(5, 3, RandomPairs: true)));
            Assert.Equal("3 2", Kinds(new(5, 2, RandomPairs: true, RandomThrees: true)));
            // A child comes with another one, and not twice.
            var children = new LevelSettings(5, 3, RandomPairs: true).Draw(all)
                .FindAll(static option => option.AnimalID == CongaAnimalID.Human);
            Assert.Equal(children.Count, children.Distinct(ReferenceEqualityComparer.Instance).Count());
        }

        string Kinds(LevelSettings level) =>
            string.Join(' ', level.Draw(animals).GroupBy(static option => option.AnimalID).Select(static group => group.Count())
            .OrderDescending());

        static AnimalOption Option(CongaAnimalID id) => new(id, Texture.Draw(1, 1, static _ => { }), $"{id}");
    }

    static CongaPattern Of(string pattern) => new(Read(pattern));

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
