namespace Mobbi.FeelingGood;

/// <summary>
/// Feeling with its face, skin colour, sounds and backdrop. The signpost's faces, the heads and the backdrops are all in the order of
/// <see cref="All"/>.
/// </summary>
/// <param name="SkinColour">Skin colour of the head.</param>
/// <param name="Voice">Name of the wordless voice sound that expresses the feeling.</param>
/// <param name="CelebrationTune">Name of the tune that celebrates the feeling.</param>
sealed record Feeling(Face Face, Colour SkinColour, string Voice, string CelebrationTune, FeelingBackdrop Backdrop)
{
    public static readonly Feeling[] All =
    [
        new(Face.Happy, Skin.Honey, SFX.fg_feelings_faces_01, SFX.fg_feeling_celebration_01, FeelingBackdrop.Sun),
        new(Face.Sad, Skin.Ivory, SFX.fg_feelings_faces_02, SFX.fg_feeling_celebration_02, FeelingBackdrop.Rain),
        new(Face.Laughing, Skin.Chestnut, SFX.fg_feelings_faces_03_13, SFX.fg_feeling_celebration_03, FeelingBackdrop.Balloons),
        new(Face.Angry, Skin.Peach, SFX.fg_feelings_faces_04, SFX.fg_feeling_celebration_04, FeelingBackdrop.Flames),
        new(Face.Surprised, Skin.Caramel, SFX.fg_feelings_faces_05, SFX.fg_feeling_celebration_05, FeelingBackdrop.Burst),
        new(Face.InLove, Skin.Olive, SFX.fg_feelings_faces_06_15, SFX.fg_feeling_celebration_06, FeelingBackdrop.Hearts),
        new(Face.ScaredNervous, Skin.Ivory, SFX.fg_feelings_faces_07, SFX.fg_feeling_celebration_07, FeelingBackdrop.Ghosts),
        new(Face.Sleeping, Skin.Caramel, SFX.fg_feelings_faces_08, SFX.fg_feeling_celebration_08, FeelingBackdrop.Night),
        new(Face.Tearful, Skin.Honey, SFX.fg_feelings_faces_09, SFX.fg_feeling_celebration_09, FeelingBackdrop.Puddles),
        new(Face.Cool, Skin.Chestnut, SFX.fg_feelings_faces_10, SFX.fg_feeling_celebration_10, FeelingBackdrop.Beach),
        new(Face.Sick, Skin.Ivory, SFX.fg_feelings_faces_11, SFX.fg_feeling_celebration_11, FeelingBackdrop.Wobbles),
        new(Face.Thoughtful, Skin.Olive, SFX.fg_feelings_faces_12_16, SFX.fg_feeling_celebration_12, FeelingBackdrop.Clouds),
        new(Face.Silly, Skin.Peach, SFX.fg_feelings_faces_03_13, SFX.fg_feeling_celebration_13, FeelingBackdrop.Spirals),
        new(Face.Hungry, Skin.Caramel, SFX.fg_feelings_faces_14, SFX.fg_feeling_celebration_14, FeelingBackdrop.Cherries),
        new(Face.Singing, Skin.Honey, SFX.fg_feelings_faces_06_15, SFX.fg_feeling_celebration_06, FeelingBackdrop.Notes),
        new(Face.EmbarrassedRed, Skin.Peach, SFX.fg_feelings_faces_12_16, SFX.fg_feeling_celebration_12, FeelingBackdrop.Leaves),
    ];

    /// <summary>Portrait on the signpost. The giant figure's head has the same face.</summary>
    public Texture Portrait { get; } = FeelingPortrait.Create(Face, SkinColour);
}
