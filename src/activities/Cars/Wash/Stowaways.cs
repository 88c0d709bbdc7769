namespace Mobbi.Cars;

/// <summary>Those who have settled in the dirt of a car. One after the other hops off as it is washed away.</summary>
public sealed class Stowaways : Component
{
    public CarWashCarTop top = null!;

    /// <summary>In the order in which they leave.</summary>
    readonly List<Transform> guests = [];

    int goneCount;

    /// <summary>Gives a body that faces +z its guests.</summary>
    internal static void AddTo(SceneObject body, CarWashCarTop top) => body.Add<Stowaways>(it =>
    {
        it.top = top;
        foreach (var (toy, _, size) in WashModels.Stowaways)
        {
            var guest = body.Scene.Add(toy, yaw: 70, scale: size, parent: body.Transform);
            foreach (var collider in guest.GetAll<Collider>()) collider.IsEnabled = false;
            it.guests.Add(guest.Transform);
        }
    });

    // Only now, for this needs the mesh: while a place is built, that is still being moulded elsewhere.
    protected override void OnCreated()
    {
        var mesh = this.Require<ModelRenderer>().Model![DetailLevel.Middle];
        float half = mesh.Vertices.Max(static corner => corner.Position.Z);
        foreach (var (guest, (_, along, _)) in guests.Zip(WashModels.Stowaways))
        {
            var position = new Vector2(.3f, along * half);
            guest.LocalPosition = new(position.X, HeightAt(mesh, position) - .08f, position.Y);
        }
    }

    protected override void OnUpdate()
    {
        if (goneCount < guests.Count && top.DirtAmount < 1 - (goneCount + 1f) / (guests.Count + 1)) Leave(guests[goneCount++]);
    }

    static void Leave(Transform guest)
    {
        Sound.Play("boing", guest);
        var away = guest.Position.Add(x: Chance.Range(-1.2f, 1.2f), z: -3) with { Y = 0 };
        guest.Parent = null;
        guest.JumpTo(away, 1.6f, .8f).WhenDone(() => guest.ScaleTo(0, .5f).After(.6f).Eased(Ease.InBack).WhenDone(guest.Object.Destroy));
    }

    /// <summary>Of its highest face above a spot in x and z.</summary>
    static float HeightAt(Mesh mesh, Vector2 position)
    {
        float max = 0;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            var a = Corner(i);
            var b = Corner(i + 1);
            var c = Corner(i + 2);
            float all = Turn(a, b, c);
            float shareOfA = Turn(default, b, c) / all;
            float shareOfB = Turn(a, default, c) / all;
            float shareOfC = 1 - shareOfA - shareOfB;
            if (shareOfA >= 0 && shareOfB >= 0 && shareOfC >= 0)
                max = MathF.Max(max, shareOfA * a.Y + shareOfB * b.Y + shareOfC * c.Y);
        }
        return max;

        Vector3 Corner(int index) => mesh.Vertices[mesh.Indices[index]].Position - new Vector3(position.X, 0, position.Y);

        static float Turn(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Z - a.Z) - (c.X - a.X) * (b.Z - a.Z);
    }
}
