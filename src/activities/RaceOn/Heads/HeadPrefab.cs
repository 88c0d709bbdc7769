namespace Mobbi.RacingCars;

/// <summary>Prefab of a brick head, a character made of a single toy brick, with an animated face.</summary>
sealed record HeadPrefab(string Name, Model Model, Colour Skin) : IPrefab
{
    public static readonly Texture Resting = CreateFaceTexture(Face.Smiling);
    public static readonly Texture Blinking = CreateFaceTexture(Face.Pleased);
    public static readonly Texture Winking = CreateFaceTexture(Face.Winking);
    public static readonly Texture Screaming = CreateFaceTexture(Face.Screaming);
    public static readonly Texture Sad = CreateFaceTexture(Face.Sad);
    public static readonly Texture Jumping = CreateFaceTexture(Face.Laughing);

    public void Build(SceneObject sceneObject)
    {
        sceneObject.AddRenderer(Model).Colour = Skin;
        var skin = sceneObject.Add<KiroPlasticMaterial>();
        skin.Decal = Resting;
        sceneObject.Add<BrickHeadFace>(face =>
        {
            face.faceMaterial = skin;
            face.defaultDecal = Resting;
            face.blinkDecal = Blinking;
            face.winkDecal = Winking;
            face.screamDecal = Screaming;
            face.sadDecal = Sad;
        });
        sceneObject.AddTouchArea(new(BrickHeadModel.Width, BrickHeadModel.Height + .2f, 1.5f), new(0, BrickHeadModel.Height / 2 + .1f, 0));
    }

    /// <summary>Adds the <see cref="BrickHead"/> component to a head and sets its face textures.</summary>
    public static BrickHead AddBrickHead(SceneObject head, Action<BrickHead>? set = null) => head.Add<BrickHead>(component =>
    {
        component.defaultDecal = Resting;
        component.jumpDecal = Jumping;
        component.face = head.Require<BrickHeadFace>();
        component.faceExpression = head.Require<KiroPlasticMaterial>();
        set?.Invoke(component);
    });

    /// <summary>Shows the default face on a head whose components are not running, such as in a portrait.</summary>
    public static void ShowFace(SceneObject head) => head.Require<ModelRenderer>().Properties.Set(Surface.Decal, Resting);

    static Texture CreateFaceTexture(Face face) =>
        Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 100 100'>{FaceSheet.GetSvg(face)}</svg>",
            width: 256, height: 256);
}
