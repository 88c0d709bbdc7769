using Mobbi;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class OffscreenCharacterTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Character_returns_into_a_narrower_window_unless_it_sits_or_was_already_outside()
    {
        Screen.Resize(width: 1680, height: 720);
        var figureCutOff = TestCharacters.Add<Human>("Leo", 8.3f);
        var insider = TestCharacters.Add<Human>("Mia", 4);
        var outsider = TestCharacters.Add<Human>("Guest", 9);
        var sitter = TestCharacters.Add<Human>("Sitter");
        var leaver = TestCharacters.Add<Human>("Tom", 5.5f);
        var bench = TestCharacters.CreatePeg<BaseSnapPeg>("Bench", -8, 0);
        bench.IsSitPegForHuman = true;
        sitter.SitOn(bench);
        var cup = FlatTestScene.AddBox("Cup", -2, -3).Add<BaseProp>(static cup => cup.returnToOrigin = false);
        new SceneObject(name: "Place").Add<OffscreenRecovery>();
        play.Wait(1);
        play.Touch("Cup").MoveTo(FlatTestScene.PixelAt(-5, -3), seconds: .5f).Lift().Wait(1);
        var startRotation = figureCutOff.Transform.Rotation;
        leaver.Motions.GoTo(new(11, 0, 0));

        Screen.Resize(width: 960, height: 720);
        play.Wait(5);

        Assert.InRange(figureCutOff.Transform.Position.X, 3, 4.6f);
        Assert.Equal(0, Angle.Between(startRotation, figureCutOff.Transform.Rotation), 1f);

        Human[] others = [insider, outsider, sitter, leaver];
        Assert.Equal([4, 9, -8, 11], others.Select(static human => MathF.Round(human.Transform.Position.X, 1)));
        Assert.Equal(-3.8f, cup.Transform.Position.X, .1f);
    }

    [Fact]
    public void Character_that_waits_outside_the_view_stays_outside_whatever_the_window_size()
    {
        var guest = TestCharacters.Add<Human>("Guest");
        var mark = new SceneObject(name: "Way out").Transform;

        new SceneObject(name: "Place").Add<OffscreenRecovery>();
        OffscreenMarker.PlaceRight(mark, distanceBeyond: 1);
        guest.Transform.Position = mark.Position;
        foreach (int width in (int[])[1680, 960, 1680, 1280])
        {
            Screen.Resize(width, height: 720);
            play.Wait(3);
            Assert.Equal(width / 200f + 1, guest.Transform.Position.X, .01f);
        }
    }

    [Fact]
    public void Character_that_has_left_the_view_after_a_drag_is_not_called_back()
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        var outside = Camera.Main!.GetLeftEdge(default, distance: 2);

        play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(0, 2), seconds: .5f).Lift().Wait(.1f);

        leo.Transform.Position = outside;
        play.Wait(5);

        Assert.Equal(outside.X, leo.Transform.Position.X);
    }
}
