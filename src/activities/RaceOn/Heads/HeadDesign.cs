namespace Mobbi.RacingCars;

/// <summary>A brick head with a living face.</summary>
sealed record HeadDesign(string Name, Model Model, Colour Skin) : IDesign
{
    public static readonly Picture
        Resting = Print(Face.Smiling), Blinking = Print(Face.Pleased), Winking = Print(Face.Winking), Screaming = Print(Face.Screaming),
        Sad = Print(Face.Sad), Jumping = Print(Face.Laughing);

    public void Furnish(SceneObject thing)
    {
        thing.Shows(Model).Colour = Skin;
        var skin = thing.With<KiroPlasticMaterial>();
        skin.Decal = Resting;
        thing.With<BrickHeadFace>(face =>
        {
            face.faceMaterial = skin;
            face.defaultDecal = Resting;
            face.blinkDecal = Blinking;
            face.winkDecal = Winking;
            face.screamDecal = Screaming;
            face.sadDecal = Sad;
        });
        thing.Touchable(new(HeadModels.Wide, HeadModels.High + .2f, 1.5f), new(0, HeadModels.High / 2 + .1f, 0));
    }

    /// <summary>For pictures, in which nothing lives.</summary>
    public static void ShowFace(SceneObject head) => head.The<ModelRenderer>().Values.Set(Surface.Decal, Resting);

    static Picture Print(Face face) =>
        Picture.Svg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 100 100'>{FaceSheet.Drawing(face)}</svg>", 256, 256);
}
