namespace Mobbi.AtTheVet;

/// <summary>What a pet looks like when it feels something, for its pictures.</summary>
/// <param name="EyesShut">From 0 to 1.</param>
/// <param name="Jaw">Degrees that the mouth is open.</param>
/// <param name="Ears">Degrees that the ears hang.</param>
/// <param name="Green">How green it is in the face.</param>
sealed record PetExpression(bool IsSad = false, float EyesShut = 0, float Jaw = 0, float Ears = 0, float Green = 0, bool Blinks = false)
{
    public static readonly PetExpression Happy = new(Blinks: true);
    public static readonly PetExpression Sad = new(IsSad: true, EyesShut: .25f, Ears: 1, Blinks: true);
    public static readonly PetExpression EyesHurt = new(IsSad: true, EyesShut: .9f, Ears: 1);
    public static readonly PetExpression Sick = new(IsSad: true, EyesShut: .55f, Ears: 1, Green: .38f);
    public static readonly PetExpression SaysAah = new(EyesShut: .8f, Jaw: 34, Ears: .5f, Green: .2f);
    public static readonly PetExpression Laughing = new(EyesShut: 1, Jaw: 26);

    /// <param name="centre">Of the picture, from the foot of the toy.</param>
    /// <param name="high">Units that it shows.</param>
    public Texture Take(string species, Vector2 centre, float high, int width, int height) =>
        new Portrait(IsSad ? Toy.SadAnimal(species) : Toy.Animal(species))
    {
        Width = width,
        Height = height,
        Yaw = 180,
        Pitch = 0,
        Crop = (centre, high),
        Pose = Clip.Loop("Patient", 1, (pose, _) =>
        {
            AnimalClips.Shut(pose, EyesShut);
            pose.Turn(Joint.Jaw, x: Jaw);
            // Those of pugs hang anyway, and lift at the root.
            pose.TurnBoth(Joint.EarRight, z: species switch
            {
                "pug" or "white pug" => 30 * Ears,
                "rabbit" => -30 - 14 * Ears,
                _ => -38 * Ears,
            });
        }),
        Customise = Green == 0 ? null : Sicken,
    }.Take();

    void Sicken(SceneObject pet)
    {
        foreach (var renderer in pet.GetAllBelow<Renderer>())
        {
            renderer.Properties.Set(Surface.BlendColour, (Tint)new Colour(0x8FD04A));
            renderer.Properties.Set(Surface.BlendAmount, Green);
        }
    }
}
