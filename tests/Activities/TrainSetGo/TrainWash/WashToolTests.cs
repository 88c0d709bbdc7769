using Mobbi;
using Mobbi.TrainSetGo;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Toybox.Activities.Tests.TrainRide;
using static Toybox.Activities.Tests.WashTestScene;

namespace Toybox.Activities.Tests;

public class WashToolTests
{
    readonly PlaySession play = WashTestScene.Open();

    static TrainMudController_TWSH[] MudControllers => Train.MudControllers;

    static List<ParticleSystem> GetSuds(int cart) =>
        MudControllers[cart].GetAllInChildren<ParticleSystem>().FindAll(static suds => suds.Shape.Source is not null);

    [Fact]
    public void The_brush_cleans_a_cart_only_while_it_moves_over_it()
    {
        foreach (var mud in MudControllers) mud.SetDirtAmount(1);
        var finger = play.Touch("Brush").MoveTo(GetScreenPosition(-10, 7, 5)).MoveTo(GetScreenPosition(0, 7, 5));
        float[] before = [.. MudControllers.Select(static mud => mud.CurrentDirtAmount)];
        finger.MoveTo(GetScreenPosition(1, 7, 5));
        Assert.Equal(before, MudControllers.Select(static mud => mud.CurrentDirtAmount));

        finger.MoveTo(GetScreenPosition(1, 1, 5)).MoveTo(GetScreenPosition(0, 1, 5), seconds: 1);
        Assert.InRange(MudControllers[1].CurrentDirtAmount, .7f, .85f);
        Assert.Equal([before[0], before[2]], [MudControllers[0].CurrentDirtAmount, MudControllers[2].CurrentDirtAmount]);
        Assert.True(Sound.IsPlaying(SFX.tsg_cleaning_brush_loop));

        float amountAtRest = MudControllers[1].CurrentDirtAmount;
        play.Wait(.5f);
        Assert.Equal(amountAtRest, MudControllers[1].CurrentDirtAmount);
        Assert.False(Sound.IsPlaying(SFX.tsg_cleaning_brush_loop));
    }

    [Fact]
    public void A_figure_cleans_a_cart_with_seven_scrubs_and_the_suds_grow_to_seven_times_their_size()
    {
        var brush = play.Find<Brush_TWSH>("Brush");
        int cleaned = 0;
        float initialSize = GetSuds(2)[0].SizeFactor;
        MudControllers[2].SetDirtAmount(1);
        MudControllers[2].OnCleaned += _ => cleaned++;
        Scrub(times: 6);
        Assert.Equal(0, cleaned);
        Scrub(times: 1);
        Assert.Equal(1, cleaned);
        // Each further scrub of the clean cart is reported again.
        Scrub(times: 3);
        Assert.Equal(4, cleaned);
        Assert.All(GetSuds(2), suds => Assert.Equal(7 * initialSize, suds.SizeFactor, 3));

        MudControllers[2].SetupSuds();
        play.Wait(3);
        Assert.All(GetSuds(2), suds => Assert.Equal(initialSize, suds.SizeFactor));
        Assert.False(Sound.IsPlaying(SFX.tsg_cleaning_brush_loop));

        void Scrub(int times)
        {
            for (int i = 0; i < times; i++) brush.CleanWithTottle(2);
        }
    }

    [Theory]
    [InlineData(false, false, 0)]
    [InlineData(true, false, 1)]
    [InlineData(true, true, 0)]
    public void Rinsing_is_reported_once_if_there_were_suds_and_the_train_has_not_left(bool isScrubbed, bool leaves, int reports)
    {
        int rinsed = 0;
        MudControllers[0].OnRinsed += _ => rinsed++;
        if (isScrubbed) MudControllers[0].HitByBrush();
        play.Wait(2);
        Assert.Equal(isScrubbed, GetSuds(0).Exists(static suds => suds.Count > 0));
        MudControllers[0].HitByWater();
        play.Wait(1);
        MudControllers[0].HitByWater();
        if (leaves) MudControllers[0].FastClearSuds(false);
        Assert.Equal(0, rinsed);
        play.Wait(1.6f);

        Assert.Equal(reports, rinsed);
        Assert.All(GetSuds(0), static suds => Assert.Equal(0, suds.Count));
    }

    [Fact]
    public void A_brick_gets_as_muddy_as_its_cart_and_no_longer_counts_after_it_is_destroyed()
    {
        var bare = MudControllers[1].GetBounds();
        var brick = MudControllers[1].Object.AddChild("Brick", new(0, 5, 0)).AddRenderer(ParticleArt.Crumb).Get<Renderer>()!;
        MudControllers[1].IncreaseDirtAmount(.4f);
        MudControllers[1].AddMeshRenderer(brick);
        Assert.Equal(.4f, brick.Properties.GetFloat(Surface.DirtAmount));
        Assert.True(MudControllers[1].GetBounds().Max.Y > 5);

        brick.Object.DestroyNow();
        MudControllers[1].SetupSuds();
        Assert.True(MudControllers[1].IncreaseDirtAmount(-1));
        play.Wait(.1f);
        Assert.Equal(bare.Max.Y, MudControllers[1].GetBounds().Max.Y, 1);
        Assert.DoesNotContain(GetSuds(1), suds => suds.Shape.Source == brick);
    }

    // Coordinates of the water gun are fractions of the screen's width and height.
    [Theory]
    [InlineData(.2f, .9f, 2)]
    [InlineData(.25f, .3f, 2)]
    [InlineData(.52f, .5f, 1)]
    [InlineData(.52f, .2f, 1)]
    [InlineData(.52f, .95f, 1)]
    [InlineData(.9f, .5f, 0)]
    [InlineData(.03f, .03f, null)]
    public void The_water_hits_the_nearest_cart_or_the_ground_if_the_train_is_too_far_away(float gunX, float gunY, int? hitCart)
    {
        var hits = new List<Transform>();
        var ground = play.Find("Wet ground").Transform;
        play.Find<WaterGun_TWSH>("Water gun").waterStream.OnStreamHit += hits.Add;
        play.Touch("Water gun").MoveTo(Screen.Size * new Vector2(gunX, gunY), seconds: .3f).Wait(1.2f);
        hits.Clear();
        play.Wait(.5f);

        Assert.True(hits.Count > 10, $"{hits.Count} hits");
        Assert.All(hits, hit => Assert.Equal(hitCart, hit == ground ? null : Train.GetClosestCart(hit.Position)));
    }

    [Fact]
    public void A_water_gun_that_is_let_go_stops_and_returns_to_its_place()
    {
        var gun = play.Find<WaterGun_TWSH>("Water gun");
        var home = gun.Transform.Position;
        play.Touch("Water gun").MoveTo(Screen.Size / 2, seconds: .3f).Wait(1.2f);
        Assert.True(gun.waterStream.IsActive);

        gun.StopDragging();
        play.Wait(1.5f);
        Assert.False(gun.waterStream.IsActive);
        Assert.False(Sound.IsPlaying(SFX.tsg_water_hose_spray_loop));
        Assert.True(Vector3.Distance(home, gun.Transform.Position) < .01f);
    }

    [Fact]
    public void A_tool_that_is_dragged_while_it_hops_stays_under_the_finger()
    {
        var brush = play.Find("Brush").Transform;
        var finger = play.Touch("Brush");
        brush.Wobble();
        var position = Screen.Size * new Vector2(.7f, .08f);
        finger.MoveTo(position, seconds: .15f).Wait(.6f);

        Assert.True(Vector2.Distance(position, OnScreen(brush.Position)) < 70);
    }

    [Fact]
    public void A_flap_ignores_taps_while_it_swings()
    {
        var strip = play.Find("Strip").Transform;
        float down = strip.Position.Y;
        play.Tap("Strip").Tap("Strip").Wait(1.5f);
        Assert.True(strip.Position.Y > down + 1);
        play.Tap("Strip").Wait(1);

        Assert.Equal(down, strip.Position.Y, 2);
    }

    [Fact]
    public void Random_play_with_the_tools_causes_no_faults() => Assert.Empty(TouchFuzzer.Play(new WashTestScene(), seconds: 120).Faults);
}
