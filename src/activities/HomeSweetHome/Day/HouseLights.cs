namespace Mobbi.HomeSweetHome;

/// <summary>Turns all lights inside the house on and off together.</summary>
sealed class HouseLights(SceneController_ADAY home)
{
    public bool AreOn => home.backLights[0].IsActive;

    public void TurnOn() => Switch(isOn: true, SFX.hh_night_light_on);

    public void TurnOff() => Switch(isOn: false, SFX.hh_night_light_off);

    void Switch(bool isOn, string sound)
    {
        if (AreOn == isOn) return;
        Sound.PlayIfIdle(sound);
        foreach (var light in home.backLights) light.IsActive = isOn;
    }
}
