namespace Mobbi.DoctorDoctor;

/// <summary>Appearances and portraits of the doctor and the five families of patients.</summary>
static class DoctorCharacters
{
    public static Appearance GetAppearance(CharacterId id) => id switch
    {
        CharacterId.Tamsa => Characters.Tamsa,
        CharacterId.Wennet => Characters.Wennet,
        CharacterId.Rulla => Characters.Rulla,
        CharacterId.Dulva => Characters.Dulva,
        CharacterId.Tobrin => Characters.Tobrin,
        CharacterId.Bexter => Characters.Bexter,
        CharacterId.Lorvo => Characters.Lorvo,
        CharacterId.Harlo => Characters.Harlo,
        CharacterId.Niva => Characters.Niva,
        CharacterId.Zimma => Characters.Zimma,
        CharacterId.Ekwa => Characters.Ekwa,
        _ => throw new ArgumentOutOfRangeException(nameof(id)),
    };

    /// <summary>Renders a front view of a character with spread arms and legs.</summary>
    /// <param name="centreY">Height of the picture's centre above the character's feet, in units of the model.</param>
    /// <param name="height">Height of the visible area, in units of the model.</param>
    public static Texture CreatePortrait(CharacterId id, Face face, float centreY, float height, int pixels, bool isBlinking = false)
    {
        var poseClip = Clip.Loop("Examined", seconds: 1, (pose, _) =>
        {
            pose.RotatePair(JointPair.Arms, z: 38);
            pose.RotatePair(JointPair.Legs, z: 17);
            pose.FaceIndex = (int)face;
            pose.AreEyesShut = isBlinking;
        });
        var portrait = new Portrait(Toy.Person(GetAppearance(id)))
        {
            Width = pixels,
            Yaw = 180,
            Pitch = 0,
            Crop = (new(0, centreY), height),
            PoseClip = poseClip,
        };
        return portrait.CreateTexture();
    }
}
