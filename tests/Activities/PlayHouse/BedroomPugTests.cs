namespace Mobbi.PlayHouse.Tests;

public sealed class BedroomPugTests
{
    readonly PlaySession play = TestHouse.Open("Bedroom");

    static BedroomController Room => TestHouse.Find<BedroomController>();

    [Fact]
    public void The_pug_jumps_off_the_stool_and_runs_out_of_the_room_and_back()
    {
        play.ReloadBedroomByDay();
        var room = Room;
        var pug = room.pug;

        play.Tap("Story book").Wait(1).Carry(pug, room.stoolPeg.Transform.Position);
        Assert.Equal(room.stoolPeg, pug.Seat);

        play.WaitUntil(() => TestHouse.PixelOf(pug.Transform.Position).X > Screen.Width, timeout: 10);
        WaitForPugAtItsPlace(timeout: 10);
        Assert.Null(room.stoolPeg.AttachedItem);
    }

    [Fact]
    public void The_pug_comes_back_even_if_its_tail_was_tapped_at_the_edge_of_the_screen()
    {
        play.ReloadBedroomByDay();
        play.Wait(2);
        var pug = Room.pug;
        TapUntilWalking(pug);
        play.WaitUntil(() => TestHouse.PixelOf(pug.Transform.Position).X > Screen.Width + 30);

        play.Tap(TestHouse.PixelOf(pug.Transform.Position.Add(y: .5f)) with { X = Screen.Width - 10 });

        WaitForPugAtItsPlace(timeout: 12);
    }

    void TapUntilWalking(Animal pug)
    {
        const int MaxTaps = 40;
        for (int tap = 0; tap < MaxTaps && !pug.IsWalking(); tap++) play.Tap(pug.Name).Wait(.5f);
        Assert.True(pug.IsWalking());
    }

    void WaitForPugAtItsPlace(float timeout)
    {
        var room = Room;
        play.WaitUntil(() => Vector3.Distance(room.pug.Transform.Position, room.pugTargetPosition.Position) < .2f, timeout);
    }
}
