namespace Mobbi.NumberTrain.Tests;

public sealed class SortingTaskTests
{
    [Fact]
    public void A_brick_that_belongs_in_no_carriage_can_be_anywhere_in_the_row()
    {
        SortingTask task = new(Carriages: 1, totalNoOfLoadUpBricks: 3, Distractors: 1);

        var places = Enumerable.Range(0, 100).Select(_ => task.AssignColours([0, 1]).IndexOf(1));

        Assert.Equal([0, 1, 2], places.Distinct().Order());
    }
}
