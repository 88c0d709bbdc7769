namespace Toybox;

/// <summary>One shape in its three levels. Copies share it, whatever their colours.</summary>
public sealed class Model : IShared
{
    readonly Mesh[] meshes;
    Model? front;

    Model(params Mesh[] meshes) => this.meshes = meshes;

    public Mesh this[Level level] => meshes[(int)level];

    /// <summary>Draws a shape once for each level: the builder knows how many steps each deserves.</summary>
    public static Model Of(Action<MeshBuilder> draw) => Of(level =>
    {
        var builder = new MeshBuilder(level);
        draw(builder);
        return builder.Build();
    });

    public static Model Of(Func<Level, Mesh> make) => new([.. Enum.GetValues<Level>().Select(make)]);

    /// <summary>The skin that looks at the viewer, for a picture printed on it: square, and as large as the side allows.</summary>
    public Model Front => front ??= With(static mesh => mesh.Spots is null ? Prints.Peel(mesh) : mesh);

    /// <summary>The same change to every level.</summary>
    public Model With(Func<Mesh, Mesh> change) => new([.. meshes.Select(change)]);
}
