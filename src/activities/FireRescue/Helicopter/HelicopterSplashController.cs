namespace Mobbi.FireRescue;

/// <summary>Object pool for the water splashes of the helicopter flight.</summary>
public sealed class HelicopterSplashController : SceneSingleton<HelicopterSplashController>
{
    /// <summary>Water splash prefab. Needs a <see cref="Splash"/> component.</summary>
    public SceneObject splashPrefab = null!;

    public int poolSize = 5;

    public string splashID = "default_splash";

    Splash[] splashes = [];
    int index;

    public void SplashAt(Vector3 splashPos, float magnitude)
    {
        var splash = splashes[index];
        splash.Transform.Position = splashPos;
        splash.Transform.LocalScale = new(magnitude);
        splash.Object.IsActive = true;
        index = (index + 1) % splashes.Length;
        Sound.RaiseEvent(splashID, Transform);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        splashes = [.. Enumerable.Range(0, poolSize).Select(_ =>
            splashPrefab.Copy(Transform, rotation: Angle.Euler(0, GameRandom.Range(0, 360f), 0), isActive: false).Require<Splash>())];
    }
}
