using Toybox.Examples.ToyShop;

namespace Toybox.Examples.Shelves;

/// <summary>
/// Small things laid out in rows and looked down at, each with its name on a rail. All are shown as large as their place allows.
/// </summary>
sealed class ShelfPage(int columns, params Func<Toy>[] toys) : Scene
{
    const float Width = 25;
    const float Height = 14;
    const float Pitch = 24;
    const float RailHeight = .5f;

    /// <summary>Whatever opens is open, and whatever works is at work.</summary>
    public bool AreToysActive { get; init; }

    public bool IsDark { get; init; }

    static readonly Appearance[] riders = [Characters.Leo, Characters.Mei, Characters.Builder, Characters.Doctor, Characters.Farmer];

    protected override void Build()
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Pitch));
        int rows = (toys.Length + columns - 1) / columns;
        float cell = Width / columns;
        float storey = Height / rows;
        float apart = storey / sin;
        var zone = this.AddFlatCamera(default, Pitch, Height / 2 + .15f, new(.6f * Width, 5, .6f * apart * rows));
        if (IsDark) zone.Lighting = LightingPresets.Evening with { FogRange = zone.Lighting.FogRange };
        this.AddBackdropPart("Floor", Model.Create(mesh =>
        {
            mesh.Paint = Palette.Sky.Mix(Palette.Milk, .72f).Shine(.1f);
            using (mesh.At(0, -.5f, 0)) mesh.AddBox(new(90, 1, 200), .1f, 1);
        }), default);

        for (int row = 0; row < rows; row++)
        {
            float front = ((rows - 1) / 2f - row) * apart - apart / 2;
            float rail = RailHeight / sin;
            this.AddBackdropPart("Rail", Model.Create(mesh =>
            {
                mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .12f).Shine(.4f);
                using (mesh.At(0, 0, rail / 2)) mesh.AddBlock(new(Width + 1.4f, .14f, rail), .06f);
            }), new(0, 0, front));
            for (int column = 0; column < columns && row * columns + column < toys.Length; column++)
            {
                var position = new Vector3((column - (columns - 1) / 2f) * cell, 0, front + rail + .12f / sin);
                var toy = toys[row * columns + column]();
                Show(toy, position, new(cell * .88f, storey - RailHeight - .3f), sin, cos);
                this.AddCaption(toy.Name, position with { Z = front + rail * .62f, Y = .14f }, .017f);
            }
        }
    }

    void Show(Toy toy, Vector3 position, Vector2 room, float sin, float cos)
    {
        // What drives looks along z, what stands looks at the viewer.
        float yaw = toy.Puppet?.HasWheels == true || toy.Sockets.Any(spot => spot is { Kind: SocketKind.Seat, Angles.Y: 0 }) ? 118 : -20;
        var box = ShopPage.BoundsOf(toy).Transformed(Matrix4x4.CreateFromQuaternion(Angle.Euler(0, yaw, 0)));
        var size = box.Max - box.Min;
        float scale = MathF.Min(MathF.Min(room.X / size.X, room.Y / (size.Y * cos + size.Z * sin)), 8);
        // What hangs is lifted.
        float lift = box.Min.Y < -.3f ? -box.Min.Y : 0;
        var sceneObject = Add(toy, position + new Vector3(-box.Centre.X, lift, -box.Min.Z) * scale, yaw, scale);
        if (AreToysActive && sceneObject.Get<Animator>() is { } animator)
            animator.SetBool(animator.HasParameter("IsWorking") ? "IsWorking" : "IsOpen", true);
        int rider = toy.Name.Length;
        foreach (var mark in sceneObject.GetAllBelow<SocketMarker>())
        {
            bool sleeps = mark.Name is "Sleeper" or "Upper sleeper";
            if (!sleeps && mark.Kind is not (SocketKind.Seat or SocketKind.Stand)) continue;
            var appearance = toy.Name is "Cot" or "Cradle" ? Characters.Tom : riders[rider++ % riders.Length];
            var guest = Add(Toy.Person(sleeps ? appearance with { Hat = null } : appearance), parent: mark.Transform).Get<Animator>()!;
            if (sleeps) guest.Controller = FigureMoves.InBed;
            guest.SetBool(sleeps ? "IsSleeping" : "IsSitting", mark.Kind != SocketKind.Stand);
        }
    }
}
