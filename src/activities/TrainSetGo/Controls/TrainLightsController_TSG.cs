namespace Mobbi.TrainSetGo;

/// <summary>The headlight of the engine, and the spots of light that it throws.</summary>
public class TrainLightsController_TSG : Component
{
    const float ChangeSeconds = .5f;

    public SpriteRenderer[] spotlights = [];

    public KiroPlasticMaterial headlight = null!;

    public Tint[] colorList = [];

    int currentColorIndex;

    public static TrainLightsController_TSG Instance { get; private set; } = null!;

    public bool AreLightsActive => headlight.Object.IsActiveInHierarchy;

    public void SetLightsActive(bool isActive)
    {
        foreach (var spot in spotlights) spot.Object.IsActive = isActive;
        headlight.Object.IsActive = isActive;
    }

    public void NextColor()
    {
        currentColorIndex = (currentColorIndex + 1) % colorList.Length;
        var colour = colorList[currentColorIndex];
        foreach (var spot in spotlights) Glides.To(spot, () => spot.Colour, colour, ChangeSeconds, value => spot.Colour = value, Tint.Lerp);
        Glides.To(headlight!, () => headlight.Color, colour, ChangeSeconds, value => headlight.Color = value, Tint.Lerp);
    }

    protected override void OnCreated()
    {
        if (Instance.IsAlive())
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        SetLightsActive(false);
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
    }
}
