namespace Mobbi;

/// <summary>Sprite-based sun whose rays spin when it is tapped.</summary>
public class SpriteSun2022 : AbstractSun2022
{
    public Transform raysTransform = null!;

    protected override Transform Spinner => raysTransform;

    protected override (float Usual, float Strong) WobbleStrength => (.05f, .1f);
}
