using Mobbi.UI;
using SkiaSharp;

namespace Toybox.Game;

/// <summary>Icons for learning goals, selected by the localisation term of the goal.</summary>
static class GoalIcons
{
    static readonly Texture heart = Draw("M64 108 C18 76 14 52 22 36 C32 18 56 20 64 40 C72 20 96 18 106 36 C114 52 110 76 64 108 Z");
    static readonly Texture people =
        Draw("M42 24 A15 15 0 1 1 41.9 24 Z M86 24 A15 15 0 1 1 85.9 24 Z M16 104 C16 76 26 64 42 64 C54 64 60 70 64 78 C68 70 74 64 86 64 C102 64 112 76 112 104 Z");
    static readonly Texture brick = Draw("M18 50 H30 V34 H54 V50 H74 V34 H98 V50 H110 V100 H18 Z");
    static readonly Texture magnifier =
        Draw("M54 20 A34 34 0 1 0 54.1 20 Z M54 36 A18 18 0 1 1 53.9 36 Z M84 74 L112 102 L100 114 L72 86 Z");
    static readonly Texture bulb =
        Draw("M64 14 C38 14 26 34 28 52 C30 68 44 72 46 88 H82 C84 72 98 68 100 52 C102 34 90 14 64 14 Z M48 96 H80 V106 C76 116 52 116 48 106 Z");
    static readonly Texture hand =
        Draw("M40 112 C30 92 20 78 16 66 C20 58 30 62 38 74 V30 C38 20 52 20 52 30 V56 V22 C52 12 68 12 68 22 V56 V28 C68 18 82 18 82 28 V60 V42 C82 32 98 32 98 42 V78 C98 96 92 104 88 112 Z");
    static readonly Texture speechBubble =
        Draw("M26 20 H102 C110 20 114 26 114 32 V74 C114 82 108 86 102 86 H66 L40 110 V86 H26 C18 86 14 80 14 74 V32 C14 24 20 20 26 20 Z");

    public static void Show(UiRect parent, string term)
    {
        var (icon, colour) = GetIcon(term);
        parent.Add<UiImage>().SetIcon(IconShapes.Disc, colour);
        parent.AddChild("Sign", parent.Size * .6f).Add<UiImage>().SetIcon(icon);
    }

    static (Texture Icon, Colour Colour) GetIcon(string term)
    {
        return GetGoal(term) switch
        {
            "care_nature" or "care_others" or "understand_feelings" or "manage_emotions" => (heart, Palette.Poppy),
            "build_relations" or "play_together" or "practice_teamwork" or "learn_turns" or "learn_compromise" => (people, Palette.Plum),
            "creative_solutions" or "spatial_awareness" or "learn_to_recreate" or "match_sort" => (brick, Palette.Leaf),
            "exploration" or "foster_curiosity" or "observe_imitate" or "learn_compare" => (magnifier, Palette.Lagoon),
            "coordinate_hand_eye" or "train_motor_skills" or "practice" or "develop_initiative" or "independence" => (hand, Palette.Carrot),
            "expressing_yourself" or "play_out_memories" or "play_out_routines" or "play_out_stories" or "play_idea" =>
                (speechBubble, Palette.Ocean),
            "build_confidence" or "keep_trying" or "learn_patience" or "learn_to_focus" => (UiTextures.Star, Palette.Honey),
            _ => (bulb, Palette.Ocean),
        };
    }

    // Returns the name of the goal. In the term, it comes after a category and the prefix "eq_" or "iq_".
    static string GetGoal(string term)
    {
        int prefixEnd = term.IndexOf('_', term.IndexOf('/'));
        return term[(prefixEnd + 1)..];
    }

    static Texture Draw(string path) => Texture.FromDrawing(width: 128, height: 128, canvas =>
    {
        using var shape = SKPath.ParseSvgPathData(path);
        shape.FillType = SKPathFillType.EvenOdd;
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawPath(shape, paint);
    });
}
