using static Toybox.Curves;
using static Toybox.Joint;

namespace Mobbi.Cars;

/// <summary>Animation clips of the player's car that show what the car or its driver needs, and how the car is charged.</summary>
static class CarNeedClips
{
    /// <summary>Time in <see cref="Charging"/> at which the fully charged car hops, in seconds.</summary>
    const float ChargedTime = 5.4f;

    /// <summary>Animation clip of the car with a flat tyre, thumping three times per second.</summary>
    public static readonly Clip Limping = Clip.Loop("Limping", seconds: 2, (pose, t) =>
    {
        float thump = MathF.Abs(SineWave(t, 1.5f));
        pose.Rotate(Root, z: -3.5f + 3.5f * thump);
        pose.Move(Root, y: .1f * thump);
    }) with { Events = [(.1f, C_PanVanAnim.EventName.Squeak)] };

    public static readonly Clip Sputtering = Clip.Loop("Sputtering", seconds: 3, (pose, t) =>
    {
        float firstCough = DampedOscillation(t - .1f, frequency: 4, damping: 6);
        float secondCough = .7f * DampedOscillation(t - .8f, frequency: 4, damping: 7);
        float thirdCough = .8f * DampedOscillation(t - 1.9f, frequency: 4, damping: 6);
        float cough = firstCough + secondCough + thirdCough;
        pose.Move(Root, x: -.16f * cough, y: .04f * MathF.Abs(cough));
        pose.Rotate(Root, z: -3.5f * cough);
        pose.Squash(Root, .05f + .05f * cough);
    }) with { Events = [(.1f, C_PanVanAnim.EventName.LosingJuice)] };

    /// <summary>Animation clip of the car shaking as the hungry driver's stomach rumbles twice.</summary>
    public static readonly Clip Rumbling = Clip.Once("Rumbling", seconds: 2.2f, (pose, t) =>
    {
        float firstRumble = Arc(t, .1f, 1);
        float secondRumble = Arc(t, 1.2f, 2.1f);
        float rumble = firstRumble + secondRumble;
        pose.Squash(Root, .08f * rumble * (.6f + .4f * SineWave(t, 7)));
        pose.Rotate(Root, z: 1.6f * rumble * SineWave(t, 5));
    });

    public static readonly Clip PrickingUp = Clip.Once("Pricking up", seconds: .9f, (pose, t) =>
    {
        const float LandingTime = .4f;
        float stretch = Arc(t, 0, LandingTime);
        float wobble = DampedOscillation(t - LandingTime, frequency: 3, damping: 8);
        pose.Squash(Root, -.12f * stretch + .1f * wobble);
    });

    public static readonly Clip Charging = Clip.Once("Charging", seconds: 6, (pose, t) =>
    {
        float fill = InterpolateKeys(t, (0, 0), (1, 1), (ChargedTime, 1), (5.6f, 1.8f), (6, 0));
        pose.Squash(Root, -.02f * fill + .012f * fill * SineWave(t, 9));
        pose.Move(Root, y: .16f * Arc(t, ChargedTime, 5.9f));
    }) with
    {
        Events =
        [
            (.1f, C_PanVanAnim.EventName.Electrify),
            (2, C_PanVanAnim.EventName.Electrify),
            (3.9f, C_PanVanAnim.EventName.Electrify),
            (5.3f, C_PanVanAnim.EventName.Electriglow),
        ],
    };
}
