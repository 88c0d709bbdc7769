namespace Mobbi.AirplaneAdventures.Tests;

/// <summary>Tests for low-altitude flight and landing, which are possible once all stars have been collected.</summary>
public sealed class LowFlightTests : FlightFixture
{
    public LowFlightTests() => CollectAllStars();

    [Theory]
    [InlineData(.07f)]
    [InlineData(.9f)]
    public void Holding_low_after_the_last_star_lands_the_plane_where_no_animal_covers_the_pilot(float x)
    {
        play.Touch(new Vector2(x, .08f) * Screen.Size).MoveTo(new Vector2(x, .1f) * Screen.Size).WaitUntil(() => !plane.IsInAir);
        float pilot = PixelOf(game.Pilot!).X;
        Assert.All(Scenes.FindAll<Transform>(includeInactive: true).Where(static target => target.Name is "cow" or "sheep"),
            animal => Assert.True(MathF.Abs(PixelOf(animal).X - pilot) > .1f * Screen.Width));

        Vector3 PixelOf(Component component) => game.MainCam.ToScreen(component.Transform.Position);
    }

    [Fact]
    public void The_plane_is_never_upside_down_while_it_turns_close_to_the_ground()
    {
        const float LowHeight = 2.6f;
        for (int side = 0; side < 6; side++)
        {
            // Drags from behind the plane down to the ground, so that the plane turns and descends.
            float x = side % 2 == 0 ? .12f : .88f;
            var finger = play.Touch(new Vector2(x, .47f) * Screen.Size);
            for (int frame = 0; frame < 150; frame++)
            {
                float y = MathF.Max(.47f - frame * .005f, .18f);
                finger.MoveTo(new Vector2(x, y) * Screen.Size, Time.FrameSeconds);
                if (plane.Transform.Position.Y < LowHeight) Assert.True(plane.selection.airplaneTexture.Transform.Up.Y > 0);
            }
            finger.Lift();
        }
    }

    void CollectAllStars()
    {
        TakeOff();
        var stars = game.starController;
        while (!stars.AllStarsCollected)
        {
            stars.StarCollected();
            play.WaitUntil(() => !stars.IsCelebrating || stars.AllStarsCollected);
        }
        play.WaitUntil(() => !stars.IsCelebrating, timeout: 60).Wait(3);
    }
}
