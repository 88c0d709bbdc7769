namespace Mobbi.UnderTheSea;

/// <summary>Parts of an eye on the front of a brick.</summary>
/// <param name="White">White of the eye. Hidden while the eye is shut.</param>
/// <param name="Pupil">Pivot at the centre of the eye. Rotating it moves the pupil.</param>
/// <param name="Lid">Outline of the eye, drawn with <see cref="OpenLid"/> or <see cref="ShutLid"/>.</param>
sealed record BrickEye(SpriteRenderer White, Transform Pupil, SpriteRenderer Lid)
{
    public static Texture OpenLid => field ??= SeaSceneExtensions.CreateTexture(width: 128, height: 128,
        "<circle cx='64' cy='64' r='60' fill='none' stroke='#232a54' stroke-width='6'/>");

    public static Texture ShutLid => field ??= SeaSceneExtensions.CreateTexture(width: 128, height: 128, """
        <path d='M12 58 Q64 108 116 58 M36 78 L28 94 M64 84 V102 M92 78 L100 94' fill='none' stroke='#232a54' stroke-width='9'
            stroke-linecap='round'/>
        """);

    static Texture WhiteTexture =>
        field ??= SeaSceneExtensions.CreateTexture(width: 128, height: 128, "<circle cx='64' cy='64' r='62' fill='#fffdf4'/>");

    static Texture PupilTexture => field ??= SeaSceneExtensions.CreateTexture(width: 128, height: 128,
        "<circle cx='64' cy='42' r='33' fill='#232a54'/><circle cx='52' cy='30' r='10' fill='#fff'/>");

    /// <summary>Adds an open eye to the front of a <see cref="CreatureBricks.Eye"/> brick.</summary>
    public static BrickEye AddTo(SceneObject brick)
    {
        Vector2 size = new(1.28f);
        var eye = brick.AddChild("Eye", new(0, .71f, -CreatureBricks.Depth / 2 - .02f));
        var white = eye.AddChild("White").AddRenderer(WhiteTexture, size);
        var pupil = white.Object.AddChild("Pupil", new(0, 0, -.01f)).AddRenderer(PupilTexture, size);
        var lid = eye.AddChild("Lid", new(0, 0, -.02f)).AddRenderer(OpenLid, size);
        pupil.SortingOrder = 1;
        lid.SortingOrder = 2;
        return new(white, pupil.Transform, lid);
    }
}
