namespace Mobbi.DoctorDoctor;

/// <summary>What the doctor and her patients look like, in the room and in pictures.</summary>
static class Likeness
{
    public static Look Of(CharacterId id) => id switch
    {
        CharacterId.Tamsa => Folk.Tamsa,
        CharacterId.Wennet => Folk.Wennet,
        CharacterId.Rulla => Folk.Rulla,
        CharacterId.Dulva => Folk.Dulva,
        CharacterId.Tobrin => Folk.Tobrin,
        CharacterId.Bexter => Folk.Bexter,
        CharacterId.Lorvo => Folk.Lorvo,
        CharacterId.Harlo => Folk.Harlo,
        CharacterId.Niva => Folk.Niva,
        CharacterId.Zimma => Folk.Zimma,
        CharacterId.Ekwa => Folk.Ekwa,
        _ => throw new ArgumentOutOfRangeException(nameof(id)),
    };

    /// <summary>Head-on, with arms and legs apart.</summary>
    /// <param name="middle">How high above the feet the middle of the picture is.</param>
    /// <param name="high">Units that the picture shows.</param>
    public static Picture HeadOn(CharacterId id, Face face, float middle, float high, int pixels, bool isBlinking = false) =>
        new Portrait(Toy.Person(Of(id)))
    {
        Width = pixels,
        Yaw = 180,
        Pitch = 0,
        Window = (new(0, middle), high),
        Pose = Clip.Loop("Examined", 1, (pose, _) =>
        {
            pose.Both(Joint.ArmRight, z: 38);
            pose.Both(Joint.LegRight, z: 17);
            pose.FaceCell = (int)face;
            pose.EyesShut = isBlinking;
        }),
    }.Take();
}
