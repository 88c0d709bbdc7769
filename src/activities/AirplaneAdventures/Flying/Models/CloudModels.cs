namespace Mobbi.AirplaneAdventures;

/// <summary>3D models of the clouds that the planes fly past.</summary>
static class CloudModels
{
    public static readonly Model Cloud = Model.Create(mesh => mesh.AddCloud(kind: 0, hasStick: false));
    public static readonly Model SmallCloud = Model.Create(mesh => mesh.AddCloud(kind: 1, hasStick: false));

    /// <summary>3D model of a pink cloud at sunrise.</summary>
    public static readonly Model DawnCloud =
        Model.Create(mesh => mesh.AddCloud(kind: 0, hasStick: false, Palette.Blossom.Mix(Palette.Milk, .6f)));
}
