namespace Mobbi.OnTheRoad;

/// <summary>Car that waits at the gap in the road. When tapped, it honks and its occupants wave.</summary>
public class BB_Car : AbstractTappable
{
    /// <summary>Cooldown after a tap, during which the car ignores further taps, in seconds.</summary>
    const float HonkCooldown = 2;

    public MobbiTottle? driver;
    public MobbiTottle? passenger;

    bool canTap = true;

    IEnumerable<MobbiTottle> Occupants => new[] { driver, passenger }.OfType<MobbiTottle>();

    /// <summary>Makes all occupants of the car wave.</summary>
    public void CarWave()
    {
        foreach (var figure in Occupants) figure.WaveAtCamera();
    }

    public void Celebrate()
    {
        PlayCarSound(SFX.or_car_horn_01);
        PlayCarSound(VO.character_celebrate);
        foreach (var figure in Occupants) figure.Celebrate();
    }

    /// <summary>Plays a sound at the car's position, unless the player is in another sub-scene.</summary>
    public void PlayCarSound(string name)
    {
        if (BB_SceneController.Instance.IsActiveScene) Sound.Play(name, Transform);
    }

    public void StopCarSound(string name) => Sound.Stop(name, Transform);

    /// <summary>Teleports the vehicle to the x coordinate of a marker.</summary>
    public void PlaceAt(Transform marker) => Transform.Position = Transform.Position with { X = marker.Position.X };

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
