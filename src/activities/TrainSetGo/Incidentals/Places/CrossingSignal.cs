using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Signal at a level crossing that shows the train driver whether the barrier is open.</summary>
/// <param name="signal">Scene object of the traffic light.</param>
sealed class CrossingSignal(SceneObject signal)
{
    // Indices of the lamps in the colours of the signal's model.
    const int RedLamp = 1;
    const int AmberLamp = 2;
    const int GreenLamp = 3;

    static readonly Colour off = Palette.Night.Mix(Palette.Milk, .12f);
    static readonly Colour red = new(0xFF3B2E);
    static readonly Colour green = new(0x5CFF4A);

    public void LightRedLamp() => LightLamp(RedLamp, red);

    void LightLamp(int lamp, Colour light)
    {
        var colours = signal.Require<RiggedModelRenderer>().Colours;
        colours[RedLamp] = off;
        colours[AmberLamp] = off;
        colours[GreenLamp] = off;
        colours[lamp] = light;
    }

    public void SwitchToRed()
    {
        LightRedLamp();
        Pulse(SFX.tsg_traffic_light_red);
    }

    void Pulse(string sound)
    {
        PlaySoundOnTransform(sound, signal.Transform);
        signal.TriggerAnimation("Pulse");
    }

    public void SwitchToGreen()
    {
        LightLamp(GreenLamp, green);
        Pulse(SFX.tsg_traffic_light_green);
    }
}
