/*
 * Answers each tap with the next entry of a fixed list of faces, each with a move and a sound, and
 * starts over at its end. It needs a TottleHumanFace on the same object, which is looked up at the
 * start.
 */
using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Examples;

/// <summary>Makes another face with each tap.</summary>
public sealed class Grimacer : AbstractTappable
{
    static readonly (Vector3 Face, string Move, string Sound)[] faces =
    [
        (HumanExpression.Laughing, "Laugh", "vo_character_laugh"), (HumanExpression.Surprised, "Hop", "vo_character_surprised"),
        (HumanExpression.Silly, "Wave", "vo_character_giggle"), (HumanExpression.Cool, "Celebrate", "vo_character_cheer"),
        (HumanExpression.Singing, "Wave", "vo_character_sing"), (HumanExpression.InLove, "Laugh", "vo_character_hello"),
        (HumanExpression.Winking, "Wave", "vo_character_hello"), (HumanExpression.EmbarrassedRed, "Fret", "vo_character_oops"),
        (HumanExpression.Yawning, "Fret", "yawn"), (HumanExpression.Excited, "Celebrate", "vo_character_cheer"),
        (HumanExpression.Grumpy, "Fret", "vo_character_grumble"),
    ];

    /// <summary>
    /// Counts on without being reset, and can be set beforehand to choose the first face. It must
    /// not be negative, as the remainder would then be no valid index.
    /// </summary>
    public int next;

    TottleHumanFace? face;

    protected override void OnStarted() => face = this.Get<TottleHumanFace>();

    protected override void HandleTap()
    {
        // The remainder wraps the count: with eleven entries, 10 gives Grumpy and 11 gives
        // Laughing again.
        var (expression, move, sound) = faces[next++ % faces.Length];
        face!.PushExpression(expression, 1.8f, overwriteAllPrevious: true);
        Object.Act(move);
        Sound.Play(sound, Transform);
    }
}
