using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.Tests.TrainRide;
using static Mobbi.TrainSetGo.Tests.WashTestScene;

namespace Mobbi.TrainSetGo.Tests;

public class WashToolTests
{
    readonly PlaySession play = WashTestScene.Open();

    static TrainMudController_TWSH[] MudControllers => Train.MudControllers;

    static List<ParticleSystem> GetSuds(int cart) =>
        MudControllers[cart].GetAllInChildren<ParticleSystem>().FindAll(static suds => suds.Shape.Source is not null);

    [Fact]
    public void The_brush_cleans_only_the_cart_that_it_touches()
    {
        foreach (var mud in MudControllers) mud.SetDirtAmount(1);
        var finger = play.Touch("Brush").MoveTo(AboveTrain(-10)).MoveTo(AboveTrain(0));
        float[] before = [.. MudControllers.Select(static mud => mud.CurrentDirtAmount)];

        finger.MoveTo(AboveTrain(1));
        Assert.Equal(before, MudControllers.Select(static mud => mud.CurrentDirtAmount));

        finger.MoveTo(OnMiddleCart(1)).MoveTo(OnMiddleCart(0), seconds: 1);
        Assert.InRange(MudControllers[1].CurrentDirtAmount, .7f, .85f);
        Assert.Equal([before[0], before[2]], [MudControllers[0].CurrentDirtAmount, MudControllers[2].CurrentDirtAmount]);
    }

    [Fact]
    public void The_brush_cleans_and_is_heard_only_while_it_moves()
    {
        MudControllers[1].SetDirtAmount(1);
        play.Touch("Brush").MoveTo(AboveTrain(1)).MoveTo(OnMiddleCart(1)).MoveTo(OnMiddleCart(0), seconds: 1);
        Assert.True(Sound.IsPlaying(SFX.tsg_cleaning_brush_loop));

        float amountAtRest = MudControllers[1].CurrentDirtAmount;
        play.Wait(.5f);
        Assert.Equal(amountAtRest, MudControllers[1].CurrentDirtAmount);
        Assert.False(Sound.IsPlaying(SFX.tsg_cleaning_brush_loop));
    }

    static Vector2 AboveTrain(float x) => GetScreenPosition(x, 7, 5);

    static Vector2 OnMiddleCart(float x) => GetScreenPosition(x, 1, 5);

    [Fact]
    public void A_figure_cleans_a_cart_with_seven_scrubs()
    {
        int cleaned = 0;
        MudControllers[2].SetDirtAmount(1);
        MudControllers[2].OnCleaned += _ => cleaned++;

        ScrubLastCart(times: 6);
        Assert.Equal(0, cleaned);

        ScrubLastCart(times: 1);
        Assert.Equal(1, cleaned);
    }

    [Fact]
    public void Each_further_scrub_of_a_clean_cart_is_reported_again()
    {
        MudControllers[2].SetDirtAmount(1);
        ScrubLastCart(times: 7);
        int cleaned = 0;
        MudControllers[2].OnCleaned += _ => cleaned++;

        ScrubLastCart(times: 3);

        Assert.Equal(3, cleaned);
    }

    [Fact]
    public void Suds_grow_to_at_most_seven_times_their_size_until_they_are_set_up_again()
    {
        float initialSize = GetSuds(2)[0].SizeFactor;
        MudControllers[2].SetDirtAmount(1);

        ScrubLastCart(times: 10);
        Assert.All(GetSuds(2), suds => Assert.Equal(7 * initialSize, suds.SizeFactor, 3));

        MudControllers[2].SetupSuds();
        play.Wait(3);
        Assert.All(GetSuds(2), suds => Assert.Equal(initialSize, suds.SizeFactor));
        Assert.False(Sound.IsPlaying(SFX.tsg_cleaning_brush_loop));
    }

    void ScrubLastCart(int times)
    {
        var brush = play.Find<Brush_TWSH>("Brush");
        for (int i = 0; i < times; i++) brush.CleanWithTottle(2);
    }

    [Fact]
    public void Rinsing_a_scrubbed_cart_is_reported_once_after_its_suds_have_gone()
    {
        int rinsed = 0;
        MudControllers[0].OnRinsed += _ => rinsed++;
        MudControllers[0].HitByBrush();
        play.Wait(2);
        Assert.Contains(GetSuds(0), static suds => suds.Count > 0);

        RinseTwice();
        Assert.Equal(0, rinsed);

        play.Wait(1.6f);
        Assert.Equal(1, rinsed);
        Assert.All(GetSuds(0), static suds => Assert.Equal(0, suds.Count));
    }

    [Fact]
    public void Rinsing_a_cart_without_suds_is_not_reported()
    {
        MudControllers[0].OnRinsed += static _ => Assert.Fail("There is nothing to rinse off.");
        play.Wait(2);
        Assert.All(GetSuds(0), static suds => Assert.Equal(0, suds.Count));

        RinseTwice();
        play.Wait(1.6f);

        Assert.All(GetSuds(0), static suds => Assert.Equal(0, suds.Count));
    }

    [Fact]
    public void Rinsing_is_not_reported_if_the_train_leaves_before_the_suds_have_gone()
    {
        MudControllers[0].OnRinsed += static _ => Assert.Fail("The train has left.");
        MudControllers[0].HitByBrush();
        play.Wait(2);
        RinseTwice();

        MudControllers[0].FastClearSuds(false);
        play.Wait(1.6f);

        Assert.All(GetSuds(0), static suds => Assert.Equal(0, suds.Count));
    }

    void RinseTwice()
    {
        MudControllers[0].HitByWater();
        play.Wait(1);
        MudControllers[0].HitByWater();
    }

    [Fact]
    public void A_brick_gets_as_muddy_as_its_cart()
    {
        MudControllers[1].IncreaseDirtAmount(.4f);

        var brick = AddBrickToCart(MudControllers[1]);

        Assert.Equal(.4f, brick.Properties.GetFloat(Surface.DirtAmount));
        Assert.True(MudControllers[1].GetBounds().Max.Y > 5);
    }

    [Fact]
    public void A_destroyed_brick_no_longer_counts_as_a_part_of_its_cart()
    {
        var cart = MudControllers[1];
        float heightWithoutBrick = cart.GetBounds().Max.Y;
        cart.IncreaseDirtAmount(.4f);
        var brick = AddBrickToCart(cart);

        brick.Object.DestroyNow();
        cart.SetupSuds();
        Assert.True(cart.IncreaseDirtAmount(-1));
        play.Wait(.1f);

        Assert.Equal(heightWithoutBrick, cart.GetBounds().Max.Y, 1);
        Assert.DoesNotContain(GetSuds(1), suds => suds.Shape.Source == brick);
    }

    static Renderer AddBrickToCart(TrainMudController_TWSH cart)
    {
        var brick = cart.Object.AddChild("Brick", new(0, 5, 0)).AddRenderer(ParticleArt.Crumb).Get<Renderer>()!;
        cart.AddMeshRenderer(brick);
        return brick;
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
