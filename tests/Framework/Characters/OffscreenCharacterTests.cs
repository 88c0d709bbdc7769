/*
 * Resizes the window around characters and items and checks which of them OffscreenRecovery brings
 * back into view and which it leaves alone. Characters are placed first; then StartRecovery adds
 * the component and gives it a second to run, and NarrowWindow shrinks the window and waits 5
 * seconds for the way back. The view is centred on x = 0, so it reaches to width / 200 units on
 * both sides.
 */
using Mobbi;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class OffscreenCharacterTests
{
    // Window sizes, in pixels. One unit is 100 pixels.
    const int WideWidth = 1680;
    /// <summary>
    /// The half widths are 8.4 units for the wide, 6.4 for the normal and 4.8 for the narrow
    /// window.
    /// </summary>
    const int NormalWidth = 1280;
    const int NarrowWidth = 960;
    const int Height = 720;

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Character_returns_into_a_narrower_window()
    {
        Screen.Resize(WideWidth, Height);
        // 8.3 is just inside the edge of the wide window at 8.4 and well outside that of the
        // narrow one at 4.8.
        var leo = TestCharacters.Add<Human>("Leo", 8.3f);
        StartRecovery();
        var startRotation = leo.Transform.Rotation;

        NarrowWindow();

        Assert.InRange(leo.Transform.Position.X, 3, 4.6f);
        Assert.Equal(0, Angle.Between(startRotation, leo.Transform.Rotation), 1f);
    }

    [Fact]
    public void Character_does_not_return_if_it_sits_walks_away_or_was_already_outside()
    {
        Screen.Resize(WideWidth, Height);
        var insider = TestCharacters.Add<Human>("Mia", 4);
        var outsider = TestCharacters.Add<Human>("Guest", 9);
        var sitter = TestCharacters.Add<Human>("Sitter");
        var leaver = TestCharacters.Add<Human>("Tom", 5.5f);
        var bench = TestCharacters.CreatePeg<BaseSnapPeg>("Bench", -8, 0);
        bench.IsSitPegForHuman = true;
        sitter.SitOn(bench);
        StartRecovery();
        leaver.Motions.GoTo(new(11, 0, 0));

        NarrowWindow();

        Human[] characters = [insider, outsider, sitter, leaver];
        // Mia at 4 is still in view, the guest at 9 was outside from the start, the sitter stays
        // on its bench at -8 and Tom reaches his goal at 11.
        Assert.Equal([4, 9, -8, 11], characters.Select(static character => MathF.Round(character.Transform.Position.X, 1)));
    }

    [Fact]
    public void Character_returns_even_if_another_disappears_on_its_way_back()
    {
        Screen.Resize(WideWidth, Height);
        var visitor = TestCharacters.Add<Human>("Visitor", 8);
        var leo = TestCharacters.Add<Human>("Leo", -8);
        StartRecovery();

        // NarrowWindow would let the whole way back pass. Here the visitor has to vanish midway,
        // after half a unit.
        Screen.Resize(NarrowWidth, Height);
        play.WaitUntil(() => visitor.Transform.Position.X < 7.5f);
        visitor.Object.IsActive = false;
        play.Wait(5);

        Assert.InRange(leo.Transform.Position.X, -4.6f, -3);
    }

    [Fact]
    public void Item_returns_into_a_narrower_window()
    {
        Screen.Resize(WideWidth, Height);
        var cup = FlatTestScene.AddBox("Cup", -2, -3).Add<BaseProp>(static cup => cup.returnToOrigin = false);
        StartRecovery();
        play.Touch("Cup").MoveTo(FlatTestScene.PixelAt(-5, -3), seconds: .5f).Lift().Wait(1);

        NarrowWindow();

        // The cup was dropped at -5, beyond the new edge at -4.8, and ends one unit inside it:
        // -4.8 + 1 = -3.8.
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
        foreach (int width in (int[])[WideWidth, NarrowWidth, WideWidth, NormalWidth])
        {
            Screen.Resize(width, Height);
            play.Wait(3);
            // The guest is placed only once, yet has to keep one unit beyond the edge: x = 9.4,
            // 5.8, 9.4 and 7.4 in turn.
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

    void StartRecovery()
    {
        new SceneObject(name: "Place").Add<OffscreenRecovery>();
        play.Wait(1);
    }

    void NarrowWindow()
    {
        Screen.Resize(NarrowWidth, Height);
        play.Wait(5);
    }
}
