namespace Mobbi.UI;

/// <summary>The default parallax background of the main menu.</summary>
public class MainMenuBackgroundElementsDefault : AbstractMainMenuBackgroundElements
{
    public override void Enable() => Show(layers.Select(static layer => layer.Object), true);

    public override void Disable()
    {
        Show(layers.Select(static layer => layer.Object), false);
        SetDayTimeAdditionalElements(false);
        SetNightTimeAdditionalElements(false);
    }
}
