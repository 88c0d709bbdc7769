using Mobbi.Tottle.States;

namespace Mobbi.SoundsOfSummer.Tests;

public sealed class PoolTests
{
    static readonly Vector3 inThePool = new(2, .3f, -.6f);
    static readonly Vector3 onDeck = new(-2.5f, .3f, -.6f);

    readonly PlaySession play;

    public PoolTests()
    {
        SoundsOfSummerSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("SoundsOfSummer/Pool")).Wait(7);
    }

    static SceneController_SUNS Controller => SceneController_SUNS.Instance;

    static Tottle_SUNS Bather => Controller.mennowTottle;

    [Fact]
    public void Guests_walk_in_without_passing_through_each_other_or_the_cooler()
    {
        const float MinDistance = .9f;
        var entrance = PlaySession.Open(PlaySet.PrepareEntryScene("SoundsOfSummer/Pool")).Wait(.1f);
        List<Transform> obstacles = [.. Controller.tottles.Select(static guest => guest.Transform), entrance.Find("Cooler").Transform];
        Assert.All(Controller.tottles, static guest => Assert.False(Camera.Main!.IsInView(guest.Transform.Position)));

        for (int i = 0; i < 45; i++)
        {
            entrance.Wait(.1f);
            foreach (var obstacle in obstacles)
                Assert.All(obstacles.FindAll(other => other != obstacle),
                    other => Assert.True(Vector3.Distance(obstacle.Position, other.Position) > MinDistance));
        }
    }

    [Fact]
    public void A_figure_dropped_into_the_pool_swims_with_its_feet_below_the_surface()
    {
        play.Drag("Bather", inThePool).Wait(1);

        Assert.True(Bather.Swimming.IsSwimming);
        Assert.IsAssignableFrom<SwimmingAnimationStates.SwimmingIdleState>(Bather.CurrentState);
        Assert.True(Bather.Transform.Position.Y < Bather.Swimming.waterLevel - .2f);
    }

    [Fact]
    public void A_figure_dropped_next_to_the_edge_of_the_pool_does_not_stand_on_the_water()
    {
        play.Drag("Bather", new Vector3(.8f, .3f, -.6f)).Wait(1);

        Assert.True(Bather.Swimming.IsSwimming);
    }

    [Fact]
    public void A_figure_can_be_dragged_out_of_the_pool_while_it_is_still_diving_in()
    {
        play.Drag("Bather", inThePool).Wait(.1f).Drag("Bather", onDeck).Wait(1.5f);

        Assert.False(Bather.Swimming.IsSwimming);
        Assert.Equal(0, Bather.Transform.Position.Y);
        Assert.True(Bather is { IsTouchable: true, IsIdle: true });
    }

    [Fact]
    public void Two_swimmers_dropped_at_the_same_place_drift_apart()
    {
        play.Drag("Bather", inThePool).Wait(1).Drag("Niva", inThePool).Wait(3);
        Assert.All([Bather, Controller.nivaTottle], static guest => Assert.True(guest.Swimming.IsSwimming));
        Assert.True(MathF.Abs(Bather.Transform.Position.X - Controller.nivaTottle.Transform.Position.X) > 1.2f);
    }

    [Fact]
    public void Guests_still_face_a_player_who_returns()
    {
        play.Wait(3).Tap("Right arrow").Wait(3).Tap("Left arrow");

        for (int i = 0; i < 20; i++)
        {
            play.Wait(.1f);
            Assert.InRange(Bather.Transform.Forward.Z, -1, -.7f);
        }
    }

    [Fact]
    public void A_swimmer_dances_only_after_leaving_the_pool()
    {
        play.Drag("Bather", inThePool).Wait(1);
        StartDisco();
        Assert.True(Bather.CanLookAround);
        var dancers = Controller.tottles.Where(static guest => guest != Bather).ToList();
        Assert.Equal(2, dancers.Count);
        Assert.All(dancers, static dancer => Assert.False(dancer.CanLookAround));

        play.Drag("Bather", onDeck).Wait(5);
        Assert.False(Bather.CanLookAround);
    }

    [Fact]
    public void Dancers_look_around_again_after_the_disco()
    {
        StartDisco();
        Assert.All(Controller.tottles, static guest => Assert.False(guest.CanLookAround));

        play.Tap("DJ's desk").Wait(5);

        Assert.False(Controller.IsDiscoParty);
        Assert.All(Controller.tottles, static guest => Assert.True(guest.CanLookAround));
    }

    [Fact]
    public void The_landing_place_of_the_slide_varies_and_repeats_after_five_rides()
    {
        List<float> landings = [];
        for (int i = 0; i < 6; i++)
        {
            Controller.mirelJrTottle.ResetToIdle();
            Controller.slideAP.Attach(Controller.mirelJrTottle);
            play.Wait(.2f);
            Controller.mirelJrTottle.Slide.GoDownSlide(Controller.mirelJrTottle);
            play.WaitUntil(static () => Controller.mirelJrTottle.Swimming.IsSwimming);
            landings.Add(Controller.mirelJrTottle.Transform.Position.Z);
        }
        // Rounds to half units, because guests immediately drift away from the rubber ring.
        Assert.Equal([0, -1, -1.5f, 1, 1, 0], landings.Select(z => MathF.Round(2 * (z - landings[0])) / 2));
    }

    [Theory]
    [InlineData(.4f)]
    [InlineData(.8f)]
    [InlineData(1.1f)]
    public void A_kid_tapped_twice_on_the_slide_still_slides_down(float pause)
    {
        Controller.mirelJrTottle.WaveAtCamera();
        play.Tap("PoolChild").Wait(pause).Tap("PoolChild").Wait(6);
        Assert.True(Controller.mirelJrTottle.Swimming.IsSwimming);
    }

    [Theory]
    [InlineData(.15f)]
    [InlineData(.5f)]
    [InlineData(1)]
    public void A_tap_anywhere_on_a_kid_sends_it_down_the_slide(float height)
    {
        var kid = Controller.mirelJrTottle;

        play.Tap(kid.Transform.Position.Add(y: height)).Wait(1);

        Assert.False(Controller.slideAP.IsOccupiedBy(kid));
    }

    void StartDisco()
    {
        for (int tap = 0; tap < 3; tap++) play.Tap("DJ's desk").Wait(.3f);
        play.Wait(4);
        Assert.True(Controller.IsDiscoParty);
    }
}
