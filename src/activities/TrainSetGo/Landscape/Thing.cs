namespace Mobbi.TrainSetGo;

/// <summary>Something in the land, and where it stands: x from the middle of its stretch.</summary>
/// <param name="Yaw">Things show their front at 0; who lives or drives looks at the viewer at 180, and to the right at 90.</param>
readonly record struct Thing(Toy Toy, Vector3 At, float Yaw = 0, float Size = 1)
{
    // For the tilt of the eye, and for what moves.
    const float Spare = 3;

    readonly float reach = Size * ReachOf(RoomOf(Toy));

    public static Bounds RoomOf(Toy toy) => toy.Model?[Level.Middle].Bounds ?? toy.Puppet!.AtRest;

    /// <summary>How far to its side an eye may be that still sees it or its shadow.</summary>
    public float SeenWithin(Vector3 eye, float spread) => (At.Z + reach - eye.Z) * spread + reach + Spare;

    public SceneObject Make(Transform stretch)
    {
        var thing = Toy.Make(stretch, At, Yaw, isActive: false);
        thing.Name = $"{Toy.Name} in the land";
        thing.Transform.LocalScale = new(Size);
        if (Toy.Role != Role.Backdrop) thing.Answers(Voices.Of(Toy));
        if (Toy.IsAlive) thing.With<Onlooker>();
        // Carousels turn and diggers dig all day.
        else if (thing.Get<Animator>() is { } works && works.Has("IsWorking")) works.SetBool("IsWorking", true);
        return thing;
    }

    // To any side, however it is turned, and with its shadow.
    static float ReachOf(Bounds room) => Vector3.Dot(Vector3.Max(room.High, -room.Low), new(1, .5f, 1));
}
