using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class AttentionTests : HeadFixture
{
    readonly Transform firstTarget;
    readonly Transform secondTarget;
    readonly MobbiCharacterHead head;

    public AttentionTests()
    {
        firstTarget = AddTarget(2, 1, 4);
        secondTarget = AddTarget(-2, 1, 4);
        head = AddHead();
    }

    [Fact]
    public void Temporary_interest_ends()
    {
        head.SetTemporaryObjectOfInterest(firstTarget, timeOut: 1, overrideCurrent: false);

        World.Simulate(.8f);
        Assert.Equal(firstTarget, head.ObjectOfInterest);

        World.Simulate(.3f);
        Assert.Null(head.ObjectOfInterest);
    }

    [Fact]
    public void New_interest_does_not_replace_the_current_one()
    {
        head.SetTemporaryObjectOfInterest(firstTarget, timeOut: 1, overrideCurrent: false);
        World.Simulate(.5f);

        head.SetTemporaryObjectOfInterest(secondTarget, timeOut: 1, overrideCurrent: false);

        Assert.Equal(firstTarget, head.ObjectOfInterest);
    }

    [Fact]
    public void Interest_that_overrides_the_current_one_has_its_full_duration()
    {
        head.SetTemporaryObjectOfInterest(firstTarget, timeOut: 1, overrideCurrent: false);
        World.Simulate(.5f);

        head.SetTemporaryObjectOfInterest(secondTarget, timeOut: 1, overrideCurrent: true);
        World.Simulate(.8f);
        Assert.Equal(secondTarget, head.ObjectOfInterest);

        World.Simulate(.3f);
        Assert.Null(head.ObjectOfInterest);
    }

    [Fact]
    public void Interest_ends_with_a_deactivation()
    {
        head.SetTemporaryObjectOfInterest(firstTarget, timeOut: 9, overrideCurrent: false);

        body.IsActive = false;
        body.IsActive = true;

        Assert.Null(head.ObjectOfInterest);
    }
}
