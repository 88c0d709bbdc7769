namespace Mobbi.UnderTheSea.Tests;

public sealed class PatternRoundTests
{
    [Fact]
    public void Every_pattern_round_offers_all_the_flowers_that_its_row_lacks()
    {
        for (int index = 0; index < 200; index++)
        {
            var round = PatternRound.Create(index);
            List<int> options = [.. round.Options];
            var missingColours = round.CompletePattern.Where((_, i) => !round.OccupiedSlots[i]);
            Assert.All(missingColours, colour => Assert.True(options.Remove(colour)));
        }
    }
}
