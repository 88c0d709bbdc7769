namespace Mobbi.RacingCars;

/// <summary>Traffic light at the start of the race. Flashes red three times, and then turns green. Cars cannot hit it.</summary>
public sealed class TrafficLight_GPRX : Obstacle_GPRX
{
    const int RedCount = 3;
    const float RedSeconds = 1;
    const float DarkSeconds = .7f;

    public Colour greenLight = new(0x4BE56B);
    public Colour disabledMaterial = new(0x4A3B48);
    public Colour redLight = new(0xFF3B30);

    public ModelRenderer lightRenderer = null!;

    Coroutine? sequence;

    public void StartLightSequence() => Restart(ref sequence, RunLightSequence());

    protected override void OnCreated()
    {
        base.OnCreated();
        CanBeHit = false;
        lightRenderer.Colour = disabledMaterial;
    }

    IEnumerator<Wait> RunLightSequence()
    {
        for (int i = 0; i < RedCount; i++)
        {
            lightRenderer.Colour = redLight;
            PlaySound(SFX.rcrs_traffic_light_red);
            yield return Wait.Seconds(RedSeconds);
            lightRenderer.Colour = disabledMaterial;
            yield return Wait.Seconds(DarkSeconds);
        }
        PlaySound(SFX.rcrs_traffic_light_green);
        SceneController_GPRX.Instance.ResetTrafficStop();
        lightRenderer.Colour = greenLight;
    }
}
