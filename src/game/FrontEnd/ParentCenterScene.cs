using Mobbi;
using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>The parents' area: so far it only leads back.</summary>
sealed class ParentCenterScene : Scene
{
    protected override void Build()
    {
        Add<Camera>().Background = FrontEnd.Cover;
        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = new(1280, 720);
        var title = root.Rect.AddPanel("Face", Palette.Milk, new(760, 300)).Rect.AddLabel("Title", "", 56, new(680, 200));
        title.Object.With<TermLabel>(text => text.term = "UI/ui_coming_soon");
        root.Rect.AddRoundButton("Back", UiPictures.Cross, Palette.Poppy, 104, new(28, -24), new(0, 1)).Clicked +=
            static () => ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand();
    }
}
