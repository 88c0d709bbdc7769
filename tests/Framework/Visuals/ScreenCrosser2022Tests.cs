using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class ScreenCrosser2022Tests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly List<string> events = [];

    [Fact]
    public void Crosser_does_not_appear_in_an_inactive_scene()
    {
        AddTruck(isActiveScene: false);
        play.Wait(22);
        Assert.Empty(events);
    }

    [Fact]
    public void Crosser_alternates_its_direction_and_looks_ahead()
    {
        var crosser = AddTruck(isActiveScene: true);
        List<bool> facesRight = [];
        crosser.OnCrossingEnd += ended => facesRight.Add(Angle.Difference(0, ended.Transform.LocalEulerAngles.Y) > 0);

        play.WaitUntil(() => facesRight.Count == 3, timeout: 60);

        string[] sides = [.. events.Where(name => name != "end")];
        Assert.NotEqual(sides[0], sides[1]);
        Assert.Equal(sides[0], sides[2]);
        Assert.Equal(sides.Select(side => side == "from left"), facesRight);
    }

    [Fact]
    public void Tapped_crosser_reports_the_tap_and_continues()
    {
        AddTruck(isActiveScene: true);
        play.WaitUntil(() => events.Count > 0, timeout: 20).Wait(2).Tap("Truck").Wait(4);
        Assert.Equal(["tap", "end"], events[1..]);
    }

    /// <summary>Adds a truck that crosses the screen in five seconds, from alternating sides, and records its events.</summary>
    ScreenCrosser2022 AddTruck(bool isActiveScene)
    {
        var sceneCheck = new SceneObject(name: "Place").Add<FakeSceneCheck>(check => check.IsActiveScene = isActiveScene);
        var sound = new SceneObject(name: "Sound").Add<SoundSource>();
        var truck = AddBox("Truck");
        var renderer = truck.Add<SpriteRenderer>();
        renderer.Size = Vector2.One;
        return truck.Add<ScreenCrosser2022>(crosser =>
        {
            crosser.activeSceneCheckObject = sceneCheck;
            crosser.visibiltyRenderer = renderer;
            crosser.loopAudio = sound;
            crosser.baseChanceOfAppearance = 1;
            crosser.direction = ScreenCrosser2022.CameoDirection.Yoyo;
            crosser.timeToCrossScreen = 5;
            crosser.OnCrossingStart += started => events.Add(started.Transform.Position.X > 0 ? "from right" : "from left");
            crosser.OnCrossingEnd += _ => events.Add("end");
            crosser.OnTap += _ => events.Add("tap");
        });
    }
}
