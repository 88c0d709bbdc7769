namespace Mobbi.UI;

/// <summary>Default parallax background of the main menu.</summary>
public class MainMenuBackgroundElementsDefault : AbstractMainMenuBackgroundElements
{
    public override void Enable() => Show(layers.Select(static layer => layer.Object), isVisible: true);

    public override void Disable()
    {
        Show(layers.Select(static layer => layer.Object), isVisible: false);
        SetDayTimeAdditionalElements(isVisible: false);
        SetNightTimeAdditionalElements(isVisible: false);
    }
}
