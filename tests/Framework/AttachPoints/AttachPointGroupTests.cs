using Mobbi;
using Mobbi.AttachPoints;

namespace Toybox.Framework.Tests;

public sealed class AttachPointGroupTests : AttachPointFixture
{
    readonly AttachPoint left;
    readonly AttachPoint right;
    readonly AttachPointGroup group;

    public AttachPointGroupTests()
    {
        left = CreatePoint<AttachPoint>("left");
        right = CreatePoint<AttachPoint>("right");
        group = new SceneObject(name: "bench").Add<AttachPointGroup>(group => group.attachPoints = [left, right]);
    }

    [Fact]
    public void Item_at_one_point_occupies_the_whole_group()
    {
        left.Attach(cup);
        Assert.True(right.CanAttach(cup));
        Assert.False(right.CanAttach(jug));

        left.CancelReservationFor(cup);
        Assert.False(right.CanAttach(jug));

        left.Detach(cup);
        Assert.True(left.IsAvailable);
        Assert.True(right.IsAvailable);
    }

    [Fact]
    public void Reservation_applies_to_the_whole_group()
    {
        right.ReserveFor(jug);
        Assert.True(left.IsReservedFor(jug));

        right.CancelReservationFor(jug);
        Assert.True(left.IsAvailable);
    }

    [Fact]
    public void Points_can_be_added_and_removed()
    {
        group.Remove(left);
        group.Add(shelf);

        Assert.Equal([right, shelf], group.GetAllAttachpoints());
    }

    [Fact]
    public void Point_removed_before_the_group_is_created_does_not_join_it()
    {
        var rail = CreatePoint<AttachPoint>("rail");
        var wardrobe = new SceneObject("wardrobe", isActive: false);
        var wardrobePoints = wardrobe.Add<AttachPointGroup>(group => group.attachPoints = [rail, shelf]);
        wardrobePoints.Remove(rail);

        wardrobe.IsActive = true;

        Assert.Equal([shelf], wardrobePoints.GetAllAttachpoints());
    }

    [Fact]
    public void Points_that_are_removed_from_a_group_are_independent()
    {
        group.Add(shelf);

        group.Clear();
        Assert.True(group.GetAllAttachpoints().Count == 0);
        Assert.Null(shelf.Group);
        Assert.Null(right.Group);

        right.Attach(cup);
        Assert.True(shelf.IsAvailable);
    }
}
