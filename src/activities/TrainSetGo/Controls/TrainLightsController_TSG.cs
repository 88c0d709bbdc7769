namespace Mobbi.TrainSetGo;

/// <summary>The headlight of the engine, and the spots of light that it throws.</summary>
public class TrainLightsController_TSG : SceneSingleton<TrainLightsController_TSG>
{
    const float ChangeSeconds = .5f;

    public SpriteRenderer[] spotlights = [];

    public KiroPlasticMaterial headlight = null!;

    public Tint[] colorList = [];

    int currentColorIndex;

    public bool AreLightsActive => headlight.Object.IsActiveInHierarchy;

    public void SetLightsActive(bool isActive)
    {
        foreach (var spot in spotlights) spot.Object.IsActive = isActive;
        headlight.Object.IsActive = isActive;
    }

    public void NextColor()
    {
        currentColorIndex = (currentColorIndex + 1) % colorList.Length;
        Glides.To(this, () => headlight.Color, colorList[currentColorIndex], ChangeSeconds, Shine, Tint.Lerp);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SetLightsActive(false);
    }

    void Shine(Tint colour)
    {
        headlight.Color = colour;
        foreach (var spot in spotlights) spot.Colour = colour;
    }
}
