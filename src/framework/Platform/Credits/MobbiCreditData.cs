namespace Mobbi;

/// <summary>Content of the credits page, divided into sections.</summary>
public class MobbiCreditData : ISharedOnCopy
{
    public List<CreditsSection> sections = [];

    public static MobbiCreditData Default { get; } = new()
    {
        sections =
        [
            new("Credits/sec_production", new("Credits/cat_eng", "Quillmark"), new("Credits/cat_art_3d", "Quillmark"),
                new("Credits/cat_sound_design_composition", "Quillmark")),
            new("Credits/sec_thanks",
                new("Credits/cat_it", "SDL · Skia · HarfBuzz · Silk.NET · Jitter · R3 · NVorbis · Svg.Skia"),
                new("Credits/cat_sound_design_composition", "Frank\u00A0Wen · CC\u00A0BY\u00A03.0: dobroide · eliasheuninck · han1 · "
                    + "Janis\u00A0Lukss · Leon\u00A0Milo · lonemonk · patchen · Wuzzy"),
                new("Credits/cat_art_2d", "Baloo · M\u00A0PLUS\u00A0Rounded · Mitr · NanumSquareRound · "
                    + "Noto\u00A0Sans\u00A0SC · Zen\u00A0Maru\u00A0Gothic")),
        ],
    };

    /// <summary>Section of the credits, with a title and several categories.</summary>
    /// <param name="Title">Translation key of the title.</param>
    public sealed record CreditsSection(string Title, params IReadOnlyList<CreditsCategory> Categories);

    /// <summary>Category in a section of the credits, with the names of its contributors.</summary>
    /// <param name="Category">Translation key of the category's name.</param>
    /// <param name="Credits">Names of the contributors, which are not translated.</param>
    public sealed record CreditsCategory(string Category, string Credits);
}
