using Mobbi;
using Mobbi.AttachPoints;

namespace Toybox.Framework.Tests;

public sealed class AttachPointGroupTests : AttachPointFixture
{
    [Fact]
    public void Points_of_a_group_can_only_be_used_together()
    {
        AttachPoint left = CreatePoint<AttachPoint>("left");
        AttachPoint right = CreatePoint<AttachPoint>("right");
        new SceneObject(name: "bench").Add<AttachPointGroup>(group => group.attachPoints = [left, right]);

        left.Attach(cup);
        Assert.True(right.CanAttach(cup));
        Assert.False(right.CanAttach(jug));

        left.CancelReservationFor(cup);
        Assert.False(right.CanAttach(jug));

        left.Detach(cup);
        Assert.True(left.IsAvailable);
        Assert.True(right.IsAvailable);

        right.ReserveFor(jug);
        Assert.True(left.IsReservedFor(jug));

        right.CancelReservationFor(jug);
        Assert.True(left.IsAvailable);
    }

    [Fact]
    public void Points_that_are_removed_from_a_group_are_independent()
    {
        AttachPoint left = CreatePoint<AttachPoint>("left");
        AttachPoint right = CreatePoint<AttachPoint>("right");
        var group = new SceneObject(name: "bench").Add<AttachPointGroup>(group => group.attachPoints = [left, right]);

        group.Remove(left);
        group.Add(shelf);
        Assert.Equal([right, shelf], group.GetAllAttachpoints());

        group.Clear();
        Assert.True(group.GetAllAttachpoints().Count == 0);
        Assert.Null(shelf.Group);
        Assert.Null(right.Group);

        right.Attach(cup);
        Assert.True(shelf.IsAvailable);
    }
}
