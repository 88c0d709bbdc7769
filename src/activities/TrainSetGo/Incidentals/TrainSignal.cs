using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Lets a <see cref="Toy.TrafficLight"/> tell the driver whether the barrier is open.</summary>
public sealed class TrainSignal : Component
{
    const int Red = 1, Amber = 2, Green = 3;

    public void TurnGreen() => Switch(Green, SFX.tsg_traffic_light_green);

    public void TurnRed() => Switch(Red, SFX.tsg_traffic_light_red);

    protected override void OnCreated() => Light(Red);

    void Switch(int lamp, string sound)
    {
        Light(lamp);
        PlaySoundOnTransform(sound, Transform);
        Object.Act("Pulse");
    }

    void Light(int lamp)
    {
        var lamps = this.The<PuppetRenderer>().Colours;
        lamps[Red] = lamps[Amber] = lamps[Green] = Palette.Night.Mix(Palette.Milk, .12f);
        lamps[lamp] = lamp == Red ? new(0xFF3B2E) : new(0x5CFF4A);
    }
}
