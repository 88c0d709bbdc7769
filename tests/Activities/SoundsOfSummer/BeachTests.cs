namespace Mobbi.SoundsOfSummer.Tests;

public sealed class BeachTests
{
    readonly PlaySession play;

    public BeachTests()
    {
        SoundsOfSummerSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("SoundsOfSummer/Beach")).Wait(2);
    }

    static SceneController_SUMM Controller => SceneController_SUMM.Instance;

    [Fact]
    public void Each_press_plays_the_next_of_four_recordings_of_the_note()
    {
        var key = Controller.Instrument_Selector.keys[4];
        List<string> notes = [];
        for (int i = 0; i < 5; i++)
        {
            notes.Add(key.NextSound[^4..]);
            key.PressKey();
        }

        Assert.Equal(["G_02", "G_03", "G_04", "G_01", "G_02"], notes);
    }

    [Fact]
    public void A_tap_with_a_finger_that_slips_plays_a_single_note()
    {
        var key = Controller.Instrument_Selector.keys[4];
        var target = play.GetTouchPoint(key.Name);

        play.Touch(target).MoveTo(target + new Vector2(.02f * Screen.Height, 0)).Lift();

        Assert.EndsWith("G_03", key.NextSound);
    }

    [Fact]
    public void The_steel_drum_has_more_than_nine_recordings_of_a_note()
    {
        var key = Controller.Instrument_Selector.keys[4];
        Controller.Instrument_Selector.UpdateKeyMode((int)KeyMode.steeldrum);

        for (int i = 0; i < 8; i++) key.PressKey();

        Assert.Equal("sfx_sosu_musicalnotes_steeldrum_05_G_010", key.NextSound);
    }

    [Fact]
    public void A_figure_on_a_key_stays_for_three_seconds_after_its_last_note()
    {
        var key = Controller.Instrument_Selector.keys[2];
        Controller.Mirel.ResetToIdle();
        key.attachPoint.Attach(Controller.Mirel);
        play.Wait(2);
        key.PressKey();
        play.Wait(2.5f);
        Assert.Equal(Controller.Mirel, key.attachPoint.Attached);

        play.Wait(2);
        Assert.Equal(Controller.Mirel, key.originalAttachPoint.Attached);
    }

    [Fact]
    public void A_figure_slowly_dragged_over_other_keys_stays_on_the_last_one_as_long_as_usual()
    {
        var keys = Controller.Instrument_Selector.keys;
        var mirel = Controller.Mirel;
        var finger = play.Touch(mirel.Name);
        foreach (int i in (int[])[6, 1])
        {
            var positionAboveKey = GetScreenPosition(keys[i].attachPoint) + new Vector2(0, 60);
            finger.MoveTo(positionAboveKey, seconds: 2);
        }
        finger.Wait(.2f).Lift().Wait(2.5f);
        Assert.Equal(mirel, keys[1].attachPoint.Attached);
    }

    [Theory]
    [InlineData(300)]
    [InlineData(-140)]
    public void A_figure_released_far_above_or_below_a_key_does_not_go_through_it(float pixelsAboveKey)
    {
        var key = Controller.Instrument_Selector.keys[2];

        play.Touch(Controller.Mirel.Name).MoveTo(GetScreenPosition(key.attachPoint) + new Vector2(0, pixelsAboveKey)).Lift().Wait(1);

        Assert.Equal(Controller.Mirel, key.attachPoint.Attached);
    }

    [Theory]
    [InlineData(.69f, .61f)]
    [InlineData(.78f, .7f)]
    public void The_sea_splashes_in_front_of_the_painted_waves_wherever_it_is_touched(float x, float y)
    {
        var sea = play.Find("Sea").Transform.Position;
        float wavesZ = play.Find("Row 1").Transform.Position.Z;

        play.Tap(new Vector2(x, y) * Screen.Size).Wait(.1f);

        var splash = Assert.Single(SplashController.Instance.Splashes, static splash => splash.Object.IsActive).Transform.Position;
        Assert.True(sea.Z < wavesZ && splash.Z < wavesZ);
        Assert.Equal(sea.Y, splash.Y);
        Assert.Equal(x, Camera.Main!.ToViewport(splash).X, .02f);
    }

    static Vector2 GetScreenPosition(Component component) => Camera.Main!.ToScreen(component.Transform.Position).AsVector2();
}
