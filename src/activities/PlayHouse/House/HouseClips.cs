using static Toybox.Curves;

namespace Mobbi.PlayHouse;

using static Joint;
using static JointPair;

/// <summary>Animation clips for the characters in the play house.</summary>
static class HouseClips
{
    const float SplashSeconds = 1.4f;

    public static readonly Clip Splashing = Clip.Once("Splashing", SplashSeconds, static (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.15f, 1), (1.15f, 1), (SplashSeconds, 0));
        float slap = SineWave(t, 3);
        pose.Rotate(ArmRight, x: (-70 + 45 * slap) * amount, z: 40 * amount);
        pose.Rotate(ArmLeft, x: (-70 - 45 * slap) * amount, z: -40 * amount);
        pose.Rotate(Body, z: 9 * slap * amount);
        pose.Rotate(Head, x: -10 * amount, z: -8 * slap * amount);
        pose.Face = Face.Laughing;
    });

    public static readonly Clip Reading = Clip.Loop("Reading", MathF.PI, static (pose, t) =>
    {
        FigureClips.Embrace(pose, SineWave(t, .5f));
        pose.Rotate(ArmRight, x: -26 * Arc(t, 2.2f, 3), y: -24 * Arc(t, 2.4f, 3.1f));
        pose.Rotate(Body, z: MathF.Sin(2 * t));
        pose.Rotate(Head, x: 9 + 3 * SineWave(t, 1), y: 8 * SineWave(t, .5f));
        pose.Face = GetReadingFace(t);
    });

    /// <summary>Returns the facial expression of a character reading aloud, with a short pause every two seconds.</summary>
    static Face GetReadingFace(float t)
    {
        bool isPausing = t % 2 > 1.6f;
        bool isMouthOpen = t % .4f < .22f;
        if (isPausing) return Face.Pleased;
        return isMouthOpen ? Face.Singing : Face.Smiling;
    }

    public static readonly Clip HoldingGuitar = FigureHandClips.PlayingGuitar with
    {
        Name = "HoldingGuitar",
        LeavesHeadFree = true,
        Evaluate = static (pose, _) =>
        {
            FigureHandClips.PlayingGuitar.Evaluate(pose, 0);
            pose.Face = null;
        },
    };

    /// <summary>Looping animation clip of a character lying in bed on their back, with their face towards the camera.</summary>
    public static readonly Clip LyingInBed = Clip.Loop("LyingInBed", seconds: 4, static (pose, t) =>
    {
        FigureClips.Sleeping.Evaluate(pose, t);
        pose.Move(Root, y: .3f);
        pose.Rotate(Head, y: 36);
    });

    public static readonly Clip Trembling = Clip.Loop("Trembling", seconds: .5f, static (pose, t) =>
    {
        pose.Rotate(Body, z: 3 * SineWave(t, 10));
        pose.RotatePair(Arms, x: -80, y: -20);
        pose.RotatePair(Elbows, x: -50);
        pose.Face = Face.Surprised;
    });

    public static readonly Clip TailSwish = Clip.Once("TailSwish", seconds: .8f, static (pose, t) =>
    {
        pose.Rotate(Tail, y: 40 * SineWave(t, 5) * Arc(t, 0, .8f));
        pose.Rotate(Hips, y: 6 * SineWave(t, 5) * Arc(t, 0, .8f));
    });
}
