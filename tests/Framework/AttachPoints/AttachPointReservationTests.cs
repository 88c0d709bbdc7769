using Mobbi.AttachPoints;

namespace Toybox.Framework.Tests;

public sealed class AttachPointReservationTests : AttachPointFixture
{
    [Fact]
    public void Reserved_point_is_unavailable_for_other_items()
    {
        Assert.True(shelf.ReserveFor(cup));
        Assert.False(shelf.ReserveFor(cup));
        Assert.False(shelf.CancelReservationFor(jug));
        Assert.False(shelf.IsAvailable);
        Assert.False(shelf.Attach(jug));
        Assert.True(shelf.Attach(cup));
        Assert.True(shelf.IsReservedFor(cup));
    }

    [Fact]
    public void Detaching_an_item_also_cancels_a_reservation()
    {
        shelf.Attach(cup);
        shelf.ReserveFor(jug);
        Assert.True(shelf.Detach(cup));
        Assert.True(shelf.IsAvailable);
    }

    [Fact]
    public void Point_can_be_reserved_without_an_item()
    {
        var reservation = new NullReservable();
        Assert.True(shelf.ReserveFor(reservation));
        Assert.False(shelf.Attach(cup));
        Assert.True(shelf.CancelReservationFor(reservation));
        Assert.Throws<NotImplementedException>(() => shelf.Attach(reservation));
        Assert.True(shelf.Attach(cup));
    }
}
