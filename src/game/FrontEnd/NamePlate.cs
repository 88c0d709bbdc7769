using Mobbi;
using Mobbi.UI;

namespace Toybox.Game;

/// <summary>Label below the main menu carousel with the name of the centred activity, for parents.</summary>
sealed class NamePlate : Component
{
    CoverFlowView carousel = null!;

    public UiLabel Title { get; private set; } = null!;

    /// <summary>Adds the name label of the centred activity along the bottom of a UI element.</summary>
    public static void AddTo(UiRect parent, CoverFlowView carousel)
    {
        var plate = parent.AddPanel("Name", Palette.Milk, size: new(940, 184), position: new(0, 66), anchor: new(.5f, 0));
        plate.ReceivesTouches = false;
        plate.SliceScale = 1.1f;
        var title = plate.Rect.AddLabel("Title", "", fontSize: 76, room: new(860, 144), position: new(0, 8)).AsHeading();
        title.LineHeight = 1.1f;
        plate.Add<NamePlate>(namePlate =>
        {
            namePlate.carousel = carousel;
            namePlate.Title = title;
        });
    }

    protected override void OnEnabled()
    {
        carousel.layout.OnCurrentIndexSet += Show;
        Languages.Changed += ShowCurrent;
        ShowCurrent();
    }

    protected override void OnDisabled()
    {
        carousel.layout.OnCurrentIndexSet -= Show;
        Languages.Changed -= ShowCurrent;
    }

    void ShowCurrent() => Show(carousel.layout.CurrentIndex);

    void Show(float index)
    {
        if ((int)index >= carousel.Data.Count) return;
        var entry = carousel.Data[(int)index].model;
        Title.Text = entry.IsComingSoon
            ? $"{entry.Title}\n<color=#149AA0>{Languages.Translate("UI/ui_coming_soon")}</color>" : entry.Title;
    }
}
