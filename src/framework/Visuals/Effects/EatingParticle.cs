namespace Mobbi;

/// <summary>A bit of food that flies off, tumbles and shrinks. Only the larger ones show some skin.</summary>
public class EatingParticle : Component
{
    public Renderer skinRenderer = null!;
    public Renderer pulpRenderer = null!;

    /// <summary>Gravity, in units a second squared: below zero the bit falls.</summary>
    public float g = -20;

    /// <summary>Seconds.</summary>
    public float lifeTime = 2;

    /// <summary>Degrees a second.</summary>
    public float rotSpeed = 360;

    /// <summary>The size of a bit, over a random number from 0 to 1.</summary>
    public KeyCurve scaleCurve = new((0, .25f), (1, .75f));

    Coroutine? flight;

    /// <summary>A flight that is going on is forgotten.</summary>
    public void Spawn(Vector3 spawnPos, Vector3 force, float scaleMultiplier) =>
        Restart(ref flight, FlyOffCoroutine(spawnPos, force, scaleMultiplier));

    public void SetColors(Tint skinColor, Tint pulpColor)
    {
        skinRenderer.Properties.Set(Surface.Colour, skinColor);
        pulpRenderer.Properties.Set(Surface.Colour, pulpColor);
    }

    public void Hide() => skinRenderer.IsEnabled = pulpRenderer.IsEnabled = false;

    IEnumerator<Wait> FlyOffCoroutine(Vector3 spawnPos, Vector3 velocity, float scaleMultiplier)
    {
        float size = scaleCurve.Evaluate(Chance.Value);
        pulpRenderer.IsEnabled = true;
        skinRenderer.IsEnabled = size > .5f;
        Transform.Position = spawnPos;
        var spin = Chance.OnSphere() * rotSpeed;
        yield return Over(lifeTime, progress =>
        {
            velocity.Y += g * Time.Delta;
            Transform.Position += velocity * Time.Delta;
            Transform.Rotate(spin.X * Time.Delta, spin.Y * Time.Delta, spin.Z * Time.Delta);
            Transform.LocalScale = new(size * scaleMultiplier * (1 - Easing.Quadratic.In(progress)));
        });
        Hide();
    }
}
