namespace Mobbi.OnTheRoad;

/// <summary>A car that wants to cross. Whoever sits in it waves when it is tapped.</summary>
public class BB_Car : AbstractTappable
{
    const float HonkCooldown = 2;

    public MobbiTottle? driver;
    public MobbiTottle? passenger;

    bool canTap = true;

    IEnumerable<MobbiTottle> Crew => new[] { driver, passenger }.OfType<MobbiTottle>();

    public void CarWave()
    {
        foreach (var figure in Crew) figure.WaveAt(null);
    }

    public void Celebrate()
    {
        PlayCarSound(SFX.or_car_horn_01);
        PlayCarSound(VO.character_celebrate);
        foreach (var figure in Crew) figure.Celebrate();
    }

    public void PlayCarSound(string name)
    {
        if (BB_SceneController.Instance.IsActiveScene) Sound.Play(name, Transform);
    }

    public void StopCarSound(string name) => Sound.Stop(name, Transform);

    protected override void HandleTap()
    {
        BB_SceneController.Instance.ResetTimeout();
        if (!canTap) return;
        canTap = false;
        PlayCarSound(SFX.or_car_horn_01);
        CarWave();
        After(HonkCooldown, () => canTap = true);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        canTap = true;
    }
}
