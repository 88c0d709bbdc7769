namespace Mobbi.AtTheVet;

/// <summary>Facial expression for the pictures of a pet in the treatment room.</summary>
/// <param name="EyesShut">How far the eyes are shut, from 0 (open) to 1 (shut).</param>
/// <param name="JawAngle">Opening angle of the mouth, in degrees.</param>
/// <param name="EarDroop">How far the ears droop, from 0 to 1.</param>
/// <param name="Greenness">Strength of the green tint of a sick pet, from 0 to 1.</param>
sealed record PetExpression(
    bool IsSad = false, float EyesShut = 0, float JawAngle = 0, float EarDroop = 0, float Greenness = 0, bool Blinks = false)
{
    public static readonly PetExpression Happy = new(Blinks: true);
    public static readonly PetExpression Sad = new(IsSad: true, EyesShut: .25f, EarDroop: 1, Blinks: true);
    public static readonly PetExpression EyesHurt = new(IsSad: true, EyesShut: .9f, EarDroop: 1);
    public static readonly PetExpression Sick = new(IsSad: true, EyesShut: .55f, EarDroop: 1, Greenness: .38f);
    public static readonly PetExpression SaysAah = new(EyesShut: .8f, JawAngle: 34, EarDroop: .5f, Greenness: .2f);
    public static readonly PetExpression Laughing = new(EyesShut: 1, JawAngle: 26);

    /// <summary>Renders a front view of a pet with this facial expression.</summary>
    /// <param name="centre">Centre of the picture relative to the pet's feet, in model units.</param>
    /// <param name="visibleHeight">Height of the visible area, in model units.</param>
    /// <param name="width">Width of the picture, in pixels.</param>
    /// <param name="height">Height of the picture, in pixels.</param>
    public Texture RenderPortrait(string species, Vector2 centre, float visibleHeight, int width, int height)
    {
        var portrait = new Portrait(IsSad ? Toy.SadAnimal(species) : Toy.Animal(species))
        {
            Width = width,
            Height = height,
            Yaw = 180,
            Pitch = 0,
            Crop = (centre, visibleHeight),
            PoseClip = Clip.Loop("Patient", seconds: 1, (pose, _) => ApplyToPose(pose, species)),
            Customise = Greenness == 0 ? null : TintGreen,
        };
        return portrait.CreateTexture();
    }

    void ApplyToPose(Pose pose, string species)
    {
        pose.CloseEyes(EyesShut);
        pose.Rotate(Joint.Jaw, x: JawAngle);
        float earAngle = species switch
        {
            // The ears of pugs always hang down, and are lifted a little instead.
            "pug" or "white pug" => 30 * EarDroop,
            "rabbit" => -30 - 14 * EarDroop,
            _ => -38 * EarDroop,
        };
        pose.RotatePair(JointPair.Ears, z: earAngle);
    }

    void TintGreen(SceneObject pet)
    {
        foreach (var renderer in pet.GetAllInChildren<Renderer>())
        {
            renderer.Properties.Set(Surface.BlendColour, (RgbaColour)new Colour(0x8FD04A));
            renderer.Properties.Set(Surface.BlendAmount, Greenness);
        }
    }
}
