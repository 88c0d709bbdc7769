using Mobbi;
using Mobbi.UI;

namespace Toybox.Game;

/// <summary>Notice for parents that each activity is downloaded when first opened. Not part of the regular start-up sequence.</summary>
sealed class UpdateNoticeScene : Scene
{
    protected override void Build()
    {
        Add<Camera>().Background = LaunchScene.Sky;
        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = new(1280, 720);
        var picture = root.Rect.AddChild("Picture").FillParent();
        var face = picture.AddPanel("Face", Palette.Milk, new(820, 460)).Rect;
        var text = face.AddLabel("Text", "", fontSize: 40, new(720, 240), new(0, 56));
        text.ShrinksToFit = true;
        text.Object.Add<LocalisedLabel>(label => label.term = "UI/splashscreen_download_update_notification");
        var ok = face.AddTextButton("OK", "", Palette.Leaf, new(280, 112), new(0, 44), new(.5f, 0));
        ok.Object.GetInChildren<UiLabel>(includeInactive: true)!.Object.Add<LocalisedLabel>(label => label.term = "UI/ui_ok");
        var notice = Add<AddressableUpdateNotificationSplash>();
        notice.okButton = ok;
        notice.splashGroup = picture.Add<UiGroup>();
        notice.nextSceneName = StartUpScenes.Onboarding;
    }
}
