namespace Mobbi.Farm.Tests;

public sealed class BarnyardTractorTests : BarnyardFixture
{
    [Fact]
    public void A_tractor_sent_away_twice_at_the_same_time_comes_back()
    {
        yard.SendInTractor();
        play.WaitUntil(yard.tractor.IsUnload);

        yard.TractorDriveThru();
        yard.SendOutTractor();

        play.Wait(1).WaitUntil(yard.tractor.IsUnload, timeout: 40);
    }

    [Fact]
    public void A_second_finger_does_not_end_the_drag_of_the_tractor()
    {
        yard.SendInTractor();
        play.WaitUntil(yard.tractor.IsUnload).Wait(.5f);
        DragTractor();
        Assert.True(yard.tractor.IsDragging);

        DragTractor().Lift();

        Assert.True(yard.tractor.IsDragging);

        TestFinger DragTractor()
        {
            var bonnet = yard.tractor.Transform.Position.Add(x: 1, y: 1.1f);
            return play.Touch(bonnet).MoveTo(bonnet.Add(x: 1));
        }
    }

    [Fact]
    public void Characters_in_front_of_the_tractor_jump_aside()
    {
        yard.SendInTractor();
        play.WaitUntil(yard.tractor.IsUnload);

        yard.TractorDriveThru();

        var kid = yard.waterkid.Transform;
        play.WaitUntil(() => yard.tractor.Transform.Position.X > kid.Position.X - 2);
        Assert.True(kid.Position.Z < -1.5f);
    }
}
