using Mobbi;
using Mobbi.CrossPromo;
using Quillmark.CrossPromoUI;

namespace Toybox.Game;

/// <summary>
/// Cross-promotion prefabs for the publisher's other apps: a button that cycles through their icons, and a dialog that lists them.
/// </summary>
static class OtherAppsPrefabs
{
    static readonly StandardLocalizationService localisation = new();

    /// <summary>
    /// Adds the cross-promotion dialog to a scene, and the app icons to its button. Nothing is downloaded until the button is shown.
    /// </summary>
    /// <returns>The dialog's screen, initially inactive.</returns>
    public static SceneObject AddTo(Scene scene, UiButton button)
    {
        button.Object.IsActive = false;
        AddSlides(button.Rect);

        var (screen, dialog) = ModalSheet.AddTo(scene, "Other apps", new(1080, 540));
        AddTerm(dialog.AddLabel("Title", "", fontSize: 46, room: new(800, 64), position: new(0, -26), anchor: new(.5f, 1)),
            "CrossPromo/more_from").IsBold = true;
        AddTerm(dialog.AddLabel("Notice", "", fontSize: 20, room: new(800, 30),
            position: new(0, -88), anchor: new(.5f, 1)), "ParentCenter/advertisement_label");

        var grid = AddGrid(dialog);
        var panel = screen.Add<CrossPromoPanel>();
        panel.crosspromoBuilder = RemoteServices.OtherApps;
        panel.productHolder = grid.Transform;
        panel.productViewPrefab = AddProduct(dialog, screen.Add<HostService>());
        return screen;
    }

    /// <summary>Adds the scrolling grid of apps.</summary>
    static UiGrid AddGrid(UiRect dialog)
    {
        var view = dialog.AddChild("View").FillParent(new(Left: 36, Bottom: 34, Right: 36, Top: 126));
        view.Add<UiImage>().Colour = RgbaColour.Clear;
        view.Add<UiMask>().Softness = new(0, 12);
        var holder = view.AddChild("Apps", new(1008, 460), anchor: new(.5f, 1));
        holder.FitsHeight = true;
        view.Add<UiScrollView>().Content = holder;
        var grid = holder.Add<UiGrid>();
        grid.CellSize = new(180, 218);
        grid.Spacing = new(18, 6);
        grid.Align = Align.Upper;
        grid.Padding = new(Left: 0, Bottom: 12, Right: 0, Top: 12);
        holder.Add<GridLayoutResizer>().target = grid;
        return grid;
    }

    static void AddSlides(UiRect button)
    {
        var frame = button.AddChild("Slides", size: button.Size * .76f, position: new(0, button.Height * .025f));
        frame.Add<UiMask>().Radius = frame.Size.X / 2;
        var display = frame.Add<CrossPromoCTADisplay>();
        display.crosspromoBuilder = RemoteServices.OtherApps;
        display.localizationService = localisation;
        display.quillmarkLogo = IconShapes.Quill;
        display.imageParent = frame;
        display.slotA = AddSlot("First");
        display.slotB = AddSlot("Second");

        CrossPromoCTADisplay.DisplaySlot AddSlot(string name)
        {
            var slot = frame.AddChild(name, frame.Size);
            var image = slot.Add<UiImage>();
            image.Texture = IconShapes.Quill;
            var label = slot.AddLabel("More from", "", fontSize: frame.Size.Y * .15f, room: frame.Size * new Vector2(.66f, .34f),
                position: new(0, -frame.Size.Y * .23f));
            label.IsBold = true;
            label.ShrinksToFit = true;
            label.LineHeight = 1;
            label.MinFontSize = 8;
            return new(slot, image, label);
        }
    }

    static CrosspromoProductView AddProduct(UiRect parent, IHostAppServices host)
    {
        var cell = parent.AddChild("App");
        cell.Object.IsActive = false;
        cell.Add<UiButton>();
        var view = cell.Add<CrosspromoProductView>();
        view.hostAppServices = host;
        view.localizationService = localisation;
        view.failToLoadIcon = IconShapes.Quill;

        var frame = cell.AddChild("Frame").FillParent(new(Left: 10, Bottom: 54, Right: 10, Top: 4));
        frame.Add<UiMask>().Radius = 34;
        view.icon = frame.AddChild("Icon").FillParent().Add<UiImage>();
        view.loadingIcon = ImagePlaceholders.AddLoadingIndicator(frame, size: 70);
        view.title = cell.AddLabel("Name", "", fontSize: 23, new(180, 50), anchor: new(.5f, 0));
        view.title.ShrinksToFit = true;
        view.title.ParsesTags = false;

        var tab = cell.AddPanel("Not out yet", Palette.Poppy, size: new(140, 40), position: new(0, 8), anchor: new(.5f, 1));
        view.preorderTab = tab.Object;
        view.preorderTabText = tab.Rect.AddLabel("Text", "", fontSize: 18, room: new(120, 28), position: new(0, 2));
        view.preorderTabText.Colour = Palette.Milk;
        view.preorderTabText.ShrinksToFit = true;
        return view;
    }

    static UiLabel AddTerm(UiLabel label, string term)
    {
        label.Text = Languages.Translate(term);
        return label;
    }
}
