using Mobbi.UI;
using SkiaSharp;

namespace Toybox.Game;

/// <summary>Icons for learning goals, looked up by the goal's localisation key.</summary>
static class GoalIcons
{
    static readonly GoalIcon heart = new(Palette.Poppy, Draw(
        "M64 108 C18 76 14 52 22 36 C32 18 56 20 64 40 C72 20 96 18 106 36 C114 52 110 76 64 108 Z"));
    static readonly GoalIcon people = new(Palette.Plum, Draw(
        "M42 24 A15 15 0 1 1 41.9 24 Z",
        "M86 24 A15 15 0 1 1 85.9 24 Z",
        "M16 104 C16 76 26 64 42 64 C54 64 60 70 64 78 C68 70 74 64 86 64 C102 64 112 76 112 104 Z"));
    static readonly GoalIcon brick = new(Palette.Leaf, Draw("M18 50 H30 V34 H54 V50 H74 V34 H98 V50 H110 V100 H18 Z"));
    static readonly GoalIcon magnifier = new(Palette.Lagoon, Draw(
        "M54 20 A34 34 0 1 0 54.1 20 Z",
        "M54 36 A18 18 0 1 1 53.9 36 Z",
        "M84 74 L112 102 L100 114 L72 86 Z"));
    static readonly GoalIcon bulb = new(Palette.Ocean, Draw(
        "M64 14 C38 14 26 34 28 52 C30 68 44 72 46 88 H82 C84 72 98 68 100 52 C102 34 90 14 64 14 Z",
        "M48 96 H80 V106 C76 116 52 116 48 106 Z"));
    static readonly GoalIcon hand = new(Palette.Carrot, Draw(
        "M40 112 C30 92 20 78 16 66 C20 58 30 62 38 74 V30 C38 20 52 20 52 30 V56 V22 C52 12 68 12 68 22 V56 V28 C68 18 82 18 82 28 "
        + "V60 V42 C82 32 98 32 98 42 V78 C98 96 92 104 88 112 Z"));
    static readonly GoalIcon speechBubble = new(Palette.Ocean, Draw(
        "M26 20 H102 C110 20 114 26 114 32 V74 C114 82 108 86 102 86 H66 L40 110 V86 H26 C18 86 14 80 14 74 V32 C14 24 20 20 26 20 Z"));
    static readonly GoalIcon star = new(Palette.Honey, UiTextures.Star);

    // Icons by the name of the learning goal. The default icon is a light bulb.
    static readonly Dictionary<string, GoalIcon> iconsByGoal = new()
    {
        ["care_nature"] = heart,
        ["care_others"] = heart,
        ["understand_feelings"] = heart,
        ["manage_emotions"] = heart,
        ["build_relations"] = people,
        ["play_together"] = people,
        ["practice_teamwork"] = people,
        ["learn_turns"] = people,
        ["learn_compromise"] = people,
        ["creative_solutions"] = brick,
        ["spatial_awareness"] = brick,
        ["learn_to_recreate"] = brick,
        ["match_sort"] = brick,
        ["exploration"] = magnifier,
        ["foster_curiosity"] = magnifier,
        ["observe_imitate"] = magnifier,
        ["learn_compare"] = magnifier,
        ["coordinate_hand_eye"] = hand,
        ["train_motor_skills"] = hand,
        ["practice"] = hand,
        ["develop_initiative"] = hand,
        ["independence"] = hand,
        ["expressing_yourself"] = speechBubble,
        ["play_out_memories"] = speechBubble,
        ["play_out_routines"] = speechBubble,
        ["play_out_stories"] = speechBubble,
        ["play_idea"] = speechBubble,
        ["build_confidence"] = star,
        ["keep_trying"] = star,
        ["learn_patience"] = star,
        ["learn_to_focus"] = star,
    };

    /// <summary>Adds the icon of a learning goal to a UI element.</summary>
    /// <param name="term">Localisation key of the learning goal.</param>
    public static void Show(UiRect parent, string term)
    {
        var icon = iconsByGoal.GetValueOrDefault(GetGoal(term), bulb);
        parent.Add<UiImage>().SetIcon(IconShapes.Disc, icon.Colour);
        parent.AddChild("Sign", parent.Size * .6f).Add<UiImage>().SetIcon(icon.Sign);
    }

    // Extracts the name of the goal from its localisation term, which starts with a category and the prefix "eq_" or "iq_".
    static string GetGoal(string term)
    {
        int prefixEnd = term.IndexOf('_', term.IndexOf('/'));
        return term[(prefixEnd + 1)..];
    }

    // Draws a white shape from SVG paths. Overlapping areas are holes (even-odd fill rule).
    static Texture Draw(params string[] paths) => Texture.FromDrawing(width: 128, height: 128, canvas =>
    {
        using var shape = SKPath.ParseSvgPathData(string.Join(' ', paths));
        shape.FillType = SKPathFillType.EvenOdd;
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawPath(shape, paint);
    });

    // Icon of a learning goal: a white sign on a coloured disc.
    readonly record struct GoalIcon(Colour Colour, Texture Sign);
}
