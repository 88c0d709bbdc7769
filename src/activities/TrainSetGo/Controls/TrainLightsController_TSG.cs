namespace Mobbi.TrainSetGo;

/// <summary>Headlight of the engine, with its light beam and glow. Can change colour.</summary>
public class TrainLightsController_TSG : SceneSingleton<TrainLightsController_TSG>
{
    const float ChangeSeconds = .5f;

    /// <summary>Sprites of the headlight's beam and glow.</summary>
    public SpriteRenderer[] spotlights = [];

    public KiroPlasticMaterial headlight = null!;

    public RgbaColour[] colorList = [];

    int currentColorIndex;

    public bool AreLightsActive => headlight.Object.IsActiveInHierarchy;

    protected override void OnCreated()
    {
        // Removes a second instance, because there is only one train.
        if (Instance.IsAlive())
        {
            Object.Destroy();
            return;
        }
        base.OnCreated();
        SetLightsActive(false);
    }

    public void SetLightsActive(bool isActive)
    {
        foreach (var spot in spotlights) spot.Object.IsActive = isActive;
        headlight.Object.IsActive = isActive;
    }

    public void NextColor()
    {
        currentColorIndex = (currentColorIndex + 1) % colorList.Length;
        var colour = colorList[currentColorIndex];
        Tweening.To(headlight, () => headlight.Color, colour, ChangeSeconds, value => headlight.Color = value, RgbaColour.Lerp);
        foreach (var spot in spotlights)
            Tweening.To(spot, () => spot.Colour, colour, ChangeSeconds, value => spot.Colour = value, RgbaColour.Lerp);
    }
}
