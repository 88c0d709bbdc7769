using Mobbi;
using Mobbi.UI;

namespace Toybox.Game;

/// <summary>
/// Component for the label below the main menu's carousel that shows the name of the activity in the centre, for parents.
/// </summary>
sealed class NamePlate : Component
{
    public CoverFlowView? Flow { get; set; }

    public UiLabel? Title { get; set; }

    protected override void OnEnabled()
    {
        Flow!.layout.OnCurrentIndexSet += Show;
        Languages.Changed += ShowCurrent;
        ShowCurrent();
    }

    protected override void OnDisabled()
    {
        Flow!.layout.OnCurrentIndexSet -= Show;
        Languages.Changed -= ShowCurrent;
    }

    void ShowCurrent() => Show(Flow!.layout.CurrentIndex);

    void Show(float index)
    {
        if ((int)index >= Flow!.Data.Count) return;
        var entry = Flow.Data[(int)index].model;
        Title!.Text = entry.IsComingSoon
            ? $"{entry.Title}\n<color=#149AA0>{Languages.Translate("UI/ui_coming_soon")}</color>" : entry.Title;
    }
}
