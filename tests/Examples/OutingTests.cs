/*
 * Plays the pond, the beach and the camp one by one, and then the whole row with a seeded child at
 * the pointers. Open runs each place until no transition or loading is under way, so that touches
 * meet a settled page. The row test starts the world itself and takes the pointers back before it
 * moves on.
 */
using Mobbi;

namespace Toybox.Examples.Tests;

public sealed class OutingTests
{
    static Play Open(string place)
    {
        Examples.Register();
        // While there is no TransitionSystem the pattern is false too, so the wait goes on.
        return Play.Open(PlaySet.WayTo($"Examples/Outing/{place}"))
            .RunUntil(() => TransitionSystem.Instance is { transitionInProgress: false, loadingScenesInProgress: false });
    }

    [Fact]
    public void The_ducks_follow_the_boat_and_hurry_to_bread()
    {
        var play = Open("Pond");
        var (boat, duck) = (play.Find("Boat").Transform, play.Find("Duck 1").Transform);
        int finger = play.Press("Boat");
        play.Move(finger, onto: "Dog").Run(4);
        // At least 1 apart, so a duck that sits on the boat fails as well.
        Assert.InRange(Vector3.Distance(boat.Position, duck.Position), 1, 4);
        play.Release(finger).Run(5).Tap("Grandmother").Run(2.5f);
        Assert.True(Vector3.Distance(Scenes.FindObject("Bread")!.Transform.Position, duck.Position) < 2.5f);
    }

    [Fact]
    public void A_bucket_builds_a_castle_and_the_sea_takes_it()
    {
        var play = Open("Beach");
        for (int i = 0; i < 3; i++) play.Tap("Bucket").Run(1.2f);
        Assert.All(BeachController.Instance!.bucket!.towers, tower => Assert.True(tower.Object.IsActive));
        // Three taps filled the beach; the fourth clears all towers.
        play.Tap("Bucket").Run(2);
        Assert.All(BeachController.Instance.bucket.towers, tower => Assert.False(tower.Object.IsActive));
    }

    [Fact]
    public void The_fire_grows_with_wood_and_there_is_always_more()
    {
        var play = Open("Camp");
        var (wood, flame) = (play.Find("Wood 1").Transform, play.Find("Flame").Transform);
        // Noted before the drag, as the wood must return to exactly this place.
        var home = wood.Position;
        play.Drag("Wood 1", onto: "Campfire").Run(.8f);
        Assert.True(flame.LocalScale.Y > 1.4f);
        play.Run(6);
        Assert.Equal((home, Vector3.One), (wood.Position, wood.LocalScale));
    }

    [Fact]
    public void However_a_child_plays_the_view_can_always_move_on()
    {
        Examples.Register();
        World.Start();
        Scenes.Load("Examples/Outing");
        var child = new Child(7);
        for (int i = 0; i < 15; i++)
        {
            Pointers.Player = child;
            World.Run(10);
            Pointers.Player = null;
            // Fingers the child still held would otherwise stay down.
            Pointers.CancelAll();
            World.Focus(true);
            World.Run(3);
            var system = TransitionSystem.Instance!;
            int before = system.currentTransitionIndex;
            // At rest the value equals the index; 1.5 would mean stuck between two pages.
            Assert.Equal(before, system.floatTransitionValue, .001f);
            system.TransitionRight();
            World.Run(3);
            // After index 2 comes (2 + 1) % 3 = 0.
            Assert.Equal((before + 1) % 3, system.currentTransitionIndex);
        }
    }
}
