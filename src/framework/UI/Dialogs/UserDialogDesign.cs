namespace Mobbi.UI;

/// <summary>A plate with a text and two buttons over a shaded screen.</summary>
public sealed class UserDialogDesign : IDesign
{
    /// <summary>Over all scenes, below the debug console.</summary>
    public const int Layer = 9000;

    public string Name => "UserDialogView";

    public void Furnish(SceneObject thing) => thing.With<UserDialogView>(view =>
    {
        var root = thing.With<UiRoot>();
        (root.ReferenceSize, root.SortingOrder) = (new(1280, 720), Layer);
        root.Rect.Add("Shade").Fill().With<UiImage>(shade => shade.Colour = ((Tint)Palette.Night).Faded(.35f));
        var plate = root.Rect.AddPanel("Plate", Palette.Milk, new(760, 420)).Rect;
        view.textComponent = plate.AddLabel("Text", "", 40, new(660, 210), new(0, 70));
        view.textComponent.Fits = true;
        view.negativeButton = plate.AddTextButton("Negative", "", Palette.Lagoon, new(270, 110), new(160, -120));
        view.positiveButton = plate.AddTextButton("Positive", "", Palette.Leaf, new(270, 110), new(-160, -120));
        view.negativeButton.Clicked += view.NegativeButtonPressed;
        view.positiveButton.Clicked += view.PositiveButtonPressed;
    });
}
