using static Mobbi.TrainSetGo.Tests.RailwayTestScene;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for player prompts, train lights and thrown luggage on the railway line.</summary>
public class LineTests
{
    static EmptyStation Halt => (EmptyStation)MainScene.ActiveTrainStation!;

    static float GoButtonGlow => MainScene.drivingControlsPanel!.goButton!.highlight!.Alpha;

    [Fact]
    public void A_station_prompts_the_player_after_each_pause()
    {
        var play = OpenAt(Railway.StationStopSection);

        play.Wait(2 * MainScene.timeOutPeriod - 1.7f);

        Assert.Equal(2, Halt.PromptCount);
        Assert.Equal(0, GoButtonGlow);
    }

    [Fact]
    public void On_the_open_line_the_go_button_glows_after_a_pause()
    {
        var play = OpenAt(Railway.StationStopSection);
        var halt = Halt;
        float promptInterval = MainScene.timeOutPeriod;
        play.LeaveStation().Hold("Go", seconds: promptInterval + 1);
        int promptCount = halt.PromptCount;
        Assert.Equal(0, GoButtonGlow);

        play.Wait(promptInterval + .5f);

        Assert.Equal(promptCount, halt.PromptCount);
        Assert.True(GoButtonGlow > .5f);
    }

    [Fact]
    public void Two_quick_taps_on_the_light_button_change_the_colour_only_once()
    {
        var play = OpenAt(OpenSection);
        var lights = TrainLightsController_TSG.Instance!;
        var button = play.Find<LightActionButton_TSG>("Light button");
        lights.SetLightsActive(true);
        play.Tap("Light button").Wait(.2f).Tap("Light button");
        Assert.True(Sound.IsPlaying(button.buttonSettings[0].SoundName));
        play.Wait(3);

        Assert.Equal(lights.colorList[1], lights.headlight!.Color);
        Assert.Same(button.buttonSettings[1].DefaultButtonSprite, button.Get<UiImage>()!.Texture);
    }

    [Fact]
    public void Luggage_is_thrown_onto_the_lowest_carriage()
    {
        TrainRide.OpenTrainSet(place: "Station").WaitUntilParked();
        var position = Train.LuggageThrowTarget!.Position;
        var lowestCarriage = Train.GetCartBounds(2);

        Assert.InRange(position.X, lowestCarriage.Min.X, lowestCarriage.Max.X);
        Assert.Equal(lowestCarriage.Max.Y, position.Y, .5f);
    }
}
