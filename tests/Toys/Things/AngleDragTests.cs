using Mobbi;
using Toybox.Toys.Household;

namespace Toybox.Toys.Tests.Things;

public sealed class AngleDragTests
{
    [Fact]
    public void Small_finger_movements_do_not_count_as_changes_of_direction()
    {
        var rocking = new AngleDrag(angle: 0, -15, 15);
        float[] movements = [40, 3, -4, 4, -3, 2, -5, 5, 30, -40, 4, -4, -30];
        List<int> reversals = [];
        for (int i = 0; i < movements.Length; i++)
            if (rocking.MoveAndCheckReversal(movements[i] / 1000 * Screen.Height)) reversals.Add(i);
        Assert.Equal([0, 9], reversals);
        Assert.Equal(-1, rocking.Direction);
    }
}
