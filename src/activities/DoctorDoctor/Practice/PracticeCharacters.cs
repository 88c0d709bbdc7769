namespace Mobbi.DoctorDoctor;

/// <summary>What the doctor and her patients look like, in the room and in pictures.</summary>
static class PracticeCharacters
{
    public static Appearance AppearanceOf(CharacterId id) => id switch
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

    /// <summary>Head-on, with arms and legs apart.</summary>
    /// <param name="middle">How high above the feet the middle of the picture is.</param>
    /// <param name="height">Units that the picture shows.</param>
    public static Texture CreatePortrait(CharacterId id, Face face, float middle, float height, int pixels, bool isBlinking = false) =>
        new Portrait(Toy.Person(AppearanceOf(id)))
    {
        Width = pixels,
        Yaw = 180,
        Pitch = 0,
        Crop = (new(0, middle), height),
        Pose = Clip.Loop("Examined", 1, (pose, _) =>
        {
            pose.TurnBoth(Joint.ArmRight, z: 38);
            pose.TurnBoth(Joint.LegRight, z: 17);
            pose.FaceCell = (int)face;
            pose.EyesShut = isBlinking;
        }),
    }.Take();
}
