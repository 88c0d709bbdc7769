using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.WinterHoliday;

using static Joint;
using static JointPair;

/// <summary>Animation clips of a character taking photos and looking at them.</summary>
static class PhotoClips
{
    public static readonly Clip LookingAtPhotos = Clip.Once("LookPhotos", seconds: 2, static (pose, t) =>
    {
        float raise = Plateau(t, 0, .25f, 1.7f, 2);
        float laugh = SineWave(t, 5) * Plateau(t, .8f, 1, 1.6f, 1.8f);

        pose.RotatePair(Arms, x: -74 * raise, y: -16 * raise);
        pose.RotatePair(Elbows, x: -34 * raise, y: -20 * raise);
        pose.Rotate(Body, x: 6 * raise);
        pose.Squash(Body, .05f * laugh);
        pose.Rotate(Head, x: 18 * raise + 3 * laugh, z: 8 * SineWave(t, .5f) * raise);
        pose.Face = t < .8f ? Face.Surprised : Face.Laughing;
    });

    /// <summary>Creates the animation clip of a character taking a photo, with the camera held to one eye.</summary>
    /// <param name="crouch">Squash of the body. Negative values stretch it.</param>
    /// <param name="tilt">Sideways tilt of the whole body, in degrees.</param>
    /// <param name="kick">Backward angle of the left leg, in degrees.</param>
    /// <param name="lean">Forward lean of the upper body, in degrees.</param>
    public static Clip CreateTakingPhoto(string name, float crouch, float tilt, float kick, float lean = 16) =>
        Clip.Once(name, seconds: 1.1f, (pose, t) =>
    {
        float amount = Gesture(t, windUp: (.1f, -.1f), overshoot: (.22f, 1.08f), full: .3f, fade: .85f, end: 1.1f);

        pose.RotatePair(Arms, x: -92 * amount, y: -18 * amount);
        pose.RotatePair(Elbows, x: -44 * amount, y: -18 * amount);
        pose.Squash(Root, crouch * amount);
        pose.Rotate(Root, z: tilt * amount);
        pose.Rotate(LegLeft, x: kick * amount, z: -kick / 3 * amount);
        pose.Rotate(Body, x: lean * amount);
        pose.Rotate(Head, x: -lean * amount, z: -tilt / 2 * amount);
        pose.Face = t is > .15f and < .9f ? Face.Winking : null;
    });
}
