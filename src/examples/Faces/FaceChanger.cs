using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Examples;

/// <summary>Changes a character's facial expression on each tap.</summary>
public sealed class FaceChanger : AbstractTappable
{
    const float FaceDuration = 1.8f;

    static readonly (Vector3 Face, string Move, string Sound)[] faces =
    [
        (HumanExpression.Laughing, "Laugh", "vo_character_laugh"), (HumanExpression.Surprised, "Hop", "vo_character_surprised"),
        (HumanExpression.Silly, "Wave", "vo_character_giggle"), (HumanExpression.Cool, "Celebrate", "vo_character_cheer"),
        (HumanExpression.Singing, "Wave", "vo_character_sing"), (HumanExpression.InLove, "Laugh", "vo_character_hello"),
        (HumanExpression.Winking, "Wave", "vo_character_hello"), (HumanExpression.EmbarrassedRed, "Fret", "vo_character_oops"),
        (HumanExpression.Yawning, "Fret", "yawn"), (HumanExpression.Excited, "Celebrate", "vo_character_cheer"),
        (HumanExpression.Grumpy, "Fret", "vo_character_grumble"),
    ];

    int next;

    protected override void OnStarted() => next = GameRandom.Range(0, faces.Length);

    protected override void HandleTap()
    {
        var (face, move, sound) = faces[next % faces.Length];
        next++;
        this.Require<TottleHumanFace>().PushExpression(face, FaceDuration, overwriteAllPrevious: true);
        Object.TriggerAnimation(move);
        Sound.Play(sound, Transform);
    }
}
