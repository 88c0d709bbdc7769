using static Mobbi.Farm.BathTimeController;

namespace Mobbi.Farm;

/// <summary>
/// Mud puddle in the bath scene. Each splash makes waves and dunks the animal in mud. The first splash also makes the suds appear in the
/// washing trough.
/// </summary>
public sealed class MudPuddle : Component, IPointerClick
{
    public SplashEffect splashFX = null!;
    public ScreenSplatEffect screenFX = null!;
    public MobbiSuds troughSuds = null!;
    public MudSnapPeg mudPeg = null!;

    /// <summary>Mud rings that spread from the centre of the puddle. At a scale of 1, a ring is as large as the puddle.</summary>
    public Transform[] waves = [];

    readonly MudWaves mudWaves;

    public MudPuddle() => mudWaves = new(this);

    public enum SplashStrength { None, Weak, Medium, Strong }

    public static (float Amplitude, int Particles, float SpeedMultiplier) ParticleSettingsFromStrength(SplashStrength strength) =>
        strength switch
        {
            SplashStrength.Strong => (2, 25, 7),
            SplashStrength.Medium => (.65f, 15, 4),
            _ => (.5f, 10, 2),
        };

    public void OnPointerClick(PointerEvent? pointer)
    {
        BathTimeController.Instance.ResetTimeout();
        Splash(GameRandom.Happens(.05f) ? SplashStrength.Strong : SplashStrength.Medium);
    }

    public void Splash(SplashStrength strength)
    {
        var settings = ParticleSettingsFromStrength(strength);
        BathTimeController.Instance.PlaySFX(AudioId.MudSplash);
        if (!troughSuds.IsRunning) troughSuds.StartSuds(raiseSpeed: 1.25f, wobbleSpeed: 1);
        mudWaves.Start(settings.Amplitude);
        splashFX.Burst(settings.Particles + GameRandom.Range(-5, 5), settings.SpeedMultiplier);
        screenFX.ShowSplat(strength, ScreenSplatEffect.MudColor);
        mudPeg.DunkAnimal();
    }

    protected override void OnStarted() => mudWaves.Show(waveTime: 0);
}
