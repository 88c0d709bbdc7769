namespace Mobbi;

/// <summary>Bit of food that flies off, spins and shrinks. Only large bits show the skin of the food.</summary>
public class EatingParticle : Component
{
    // Minimum initial scale of a particle that shows the skin of the food.
    const float MinScaleWithSkin = .5f;

    public Renderer skinRenderer = null!;
    public Renderer pulpRenderer = null!;

    /// <summary>Gravity on the particle, in units per second squared. Negative values point down.</summary>
    public float g = -20;

    /// <summary>Lifetime of the particle, in seconds.</summary>
    public float lifeTime = 2;

    /// <summary>Rotation speed of the particle, in degrees per second.</summary>
    public float rotSpeed = 360;

    /// <summary>Distribution of the particle's initial scale: maps a random number from 0 to 1 to a scale.</summary>
    public KeyframeCurve scaleCurve = new((0, .25f), (1, .75f));

    Coroutine? flight;

    /// <summary>Launches the particle from a position. Can be called again to reuse it.</summary>
    /// <param name="velocity">Initial velocity, in units per second.</param>
    public void Spawn(Vector3 spawnPos, Vector3 velocity, float scaleMultiplier) =>
        Restart(ref flight, FlyOffCoroutine(spawnPos, velocity, scaleMultiplier));

    IEnumerator<Wait> FlyOffCoroutine(Vector3 spawnPos, Vector3 velocity, float scaleMultiplier)
    {
        float scale = scaleCurve.Evaluate(GameRandom.NextValue);
        pulpRenderer.IsEnabled = true;
        skinRenderer.IsEnabled = scale > MinScaleWithSkin;
        Transform.Position = spawnPos;
        var angularVelocity = GameRandom.PointOnSphere() * rotSpeed;
        yield return Over(lifeTime, progress =>
        {
            velocity.Y += g * Time.Delta;
            Transform.Position += velocity * Time.Delta;
            Transform.Rotate(angularVelocity.X * Time.Delta, angularVelocity.Y * Time.Delta, angularVelocity.Z * Time.Delta);
            Transform.LocalScale = new(scale * scaleMultiplier * (1 - Easing.Quadratic.In(progress)));
        });
        Hide();
    }

    public void Hide()
    {
        pulpRenderer.IsEnabled = false;
        skinRenderer.IsEnabled = false;
    }

    public void SetColors(RgbaColour skinColor, RgbaColour pulpColor)
    {
        skinRenderer.Properties.Set(Surface.Colour, skinColor);
        pulpRenderer.Properties.Set(Surface.Colour, pulpColor);
    }
}
