using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays.Tests;

public sealed class ArtTests
{
    readonly PlaySession play;

    public ArtTests()
    {
        SchoolDaysSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("SchoolDays/Art")).Wait(2);
    }

    static SceneController_ARTC Controller => SceneController_ARTC.Instance!;

    static StickerGame Game => Controller.stickerGame;

    static List<StickerUIElement> Tray => Game.scrollView.content.Object.GetAllInChildren<StickerUIElement>();

    [Fact]
    public void Returning_while_the_sheet_fades_out_shows_a_new_empty_sheet_that_stays()
    {
        const int SheetCount = 3;
        int sheet = Game.BackgroundIndex;
        Tray[0].HandleButtonClick();
        Controller.HandleTransitionAway();
        play.Wait(.2f);
        Controller.HandleTransitionIn();
        play.Wait(2);

        Assert.True(Game.Object.IsActive);
        Assert.Equal(1, Game.backgroundImage.Alpha);
        Assert.Equal((sheet + 1) % SheetCount, Game.BackgroundIndex);
        Assert.Empty(Game.PlacedStickers);
    }

    [Fact]
    public void A_wiggling_sticker_taken_by_the_vacuum_cannot_be_touched_again()
    {
        Tray[0].HandleButtonClick();
        var sticker = Game.PlacedStickers.Single();
        play.Wait(.5f);
        Game.HooverStickers();
        play.Wait(.7f);

        Assert.False(sticker.IsTouchable);
        play.WaitUntil(() => Game.PlacedStickers.Count == 0, timeout: 2);
    }

    [Fact]
    public void A_sticker_at_the_edge_moves_into_a_narrower_window()
    {
        Screen.Resize(width: 1680, height: 720);
        string stickerName = PlaceSticker().Object.Name;
        play.Touch(stickerName).MoveTo(Screen.Size * new Vector2(.97f, .3f)).Wait(.3f).Lift().Wait(1);

        Screen.Resize(width: 960, height: 720);
        var position = play.Wait(1).GetTouchPoint(stickerName);

        Assert.InRange(position.X, 0, Screen.Width);
        Assert.InRange(position.Y, 0, Screen.Height);
    }

    [Fact]
    public void Every_second_sticker_is_mirrored() =>
        Assert.All(Tray.FindAll(static button => button.stickerTemplate.mirrorable),
            button => Assert.Equal([1, -1, 1], CreateThreeAndGetFacing(button)));

    [Fact]
    public void The_three_numbers_are_never_mirrored()
    {
        var numbers = Tray.FindAll(static button => !button.stickerTemplate.mirrorable);

        Assert.Equal(3, numbers.Count);
        Assert.All(numbers, button => Assert.Equal([1, 1, 1], CreateThreeAndGetFacing(button)));
    }

    // Creates three stickers, and returns the direction that each one faces: 1 as in the tray, -1 if mirrored.
    static float[] CreateThreeAndGetFacing(StickerUIElement button) =>
        [.. Enumerable.Range(0, 3).Select(_ => button.CreateNewSticker(Game.stickerContainer).Transform.LocalScale.X)];

    [Fact]
    public void A_sticker_dropped_behind_the_tray_comes_down_from_any_height()
    {
        var sticker = PlaceSticker();

        float below = PutBack(.5f, height: .9f);
        Assert.Equal(below, PutBack(.5f, height: .98f), .1f);
        // In this corner of the screen, the home button would also cover the sticker.
        Assert.Equal(below, PutBack(.05f, height: .9f), .1f);

        float PutBack(float x, float height)
        {
            play.Touch(sticker.Object.Name).MoveTo(Screen.Size * new Vector2(x, height)).Wait(.3f).Lift().Wait(1);
            return sticker.Transform.LocalPosition.Y;
        }
    }

    [Theory]
    [InlineData("Left arrow")]
    [InlineData("Right arrow")]
    public void A_sticker_dropped_behind_an_arrow_button_comes_out_from_there(string arrow)
    {
        var sticker = PlaceSticker();
        sticker.Transform.LocalScale *= .3f;
        sticker.ResetOriginalScale();

        play.Touch(sticker.Object.Name).MoveTo(play.GetTouchPoint(arrow)).Wait(.3f).Lift().Wait(1);

        Assert.Equal(sticker.Object, Pointers.FindHits(Camera.Main!.ToScreen(sticker.Transform.Position).AsVector2())[0].Object);
    }

    // The offset of the drag is a fraction of the screen height.
    [Theory]
    [InlineData(0)]
    [InlineData(.06f)]
    public void A_downward_drag_takes_a_sticker_out_of_the_tray(float sidewaysOffset)
    {
        DragOutOfTray(new(sidewaysOffset, -.2f));

        Assert.Single(Game.PlacedStickers);
    }

    [Fact]
    public void A_sideways_drag_leaves_the_sticker_in_the_tray()
    {
        DragOutOfTray(new(-.2f, -.02f));

        Assert.Empty(Game.PlacedStickers);
    }

    void DragOutOfTray(Vector2 offset)
    {
        var position = play.GetTouchPoint(Tray[3].Object.Name);
        play.Touch(position).MoveTo(position + offset * Screen.Height).Wait(.3f).Lift().Wait(.1f);
    }

    /// <summary>Taps the first sticker in the tray, and waits until it lies on the sheet.</summary>
    Sticker PlaceSticker()
    {
        Tray[0].HandleButtonClick();
        play.Wait(3);
        return Game.PlacedStickers.Single();
    }
}
