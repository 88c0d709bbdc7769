using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays;

/// <summary>Builds the overlay canvas with the school bell button and the rocket's countdown.</summary>
static class YardOverlay
{
    /// <summary>Adds the overlay canvas. The school bell button stays hidden until the player arrives.</summary>
    public static void AddOverlay(this SubScene scene, SceneController_BELL controller)
    {
        var canvas = scene.AddCanvas("Yard", StickerPrefabs.Canvas, distance: 6);
        canvas.SortingOrder = -1;
        controller.bell = AddBell(canvas);
        controller.countDownCanvas = AddCountdown(canvas);
        controller.rocket.countDownCanvas = controller.countDownCanvas;
    }

    static RecessAlarm_BELL AddBell(UiRoot canvas)
    {
        var notRinging = BellPicture.Create(isRinging: false);
        var ringing = BellPicture.Create(isRinging: true);
        var button = canvas.Rect.AddRoundButton("School bell", notRinging, Palette.Milk, size: 270, new(-30, -24), Vector2.One);
        var picture = button.Object.Require("Sign").Require<UiImage>();
        picture.Rect.Size = new(250);
        var bell = canvas.Add<RecessAlarm_BELL>();
        bell.canvasBell = button.Object;
        bell.canvasBell.IsActive = false;
        bell.bellButton = button;
        bell.image = picture;
        bell.ringing = ringing;
        bell.notRinging = notRinging;
        button.Clicked += bell.OnTouchedBellButton;
        return bell;
    }

    static CountDownCanvas_BELL AddCountdown(UiRoot canvas)
    {
        var digit = canvas.Rect.AddChild("Count-down", new(640)).Add<UiImage>();
        digit.ReceivesTouches = false;
        digit.Object.IsActive = false;
        return canvas.Add<CountDownCanvas_BELL>(countdown =>
        {
            countdown.uiImage = digit;
            countdown.countDown = [CreateDigitPicture(3), CreateDigitPicture(2), CreateDigitPicture(1)];
        });
    }

    static Texture CreateDigitPicture(int number) =>
        new Portrait(ArtToys.CreateNumber(number)) { Width = 384, Yaw = 0, Pitch = 0, OutlineWidth = 8 }.CreateTexture();
}
