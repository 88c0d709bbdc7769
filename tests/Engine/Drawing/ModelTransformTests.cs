namespace Toybox.Engine.Tests;

public sealed class ModelTransformTests
{
    static readonly Vector2[] coordinates = [Vector2.Zero, Vector2.UnitY, Vector2.UnitX];

    static readonly Vertex[] triangle =
        [.. new[] { Vector3.Zero, Vector3.UnitY, Vector3.UnitX }.Select(static corner => new Vertex(corner, Vector3.UnitZ, default))];

    readonly Model model = Model.Create(static _ => new(triangle, indices: [0, 1, 2], textureCoordinates: coordinates));

    [Fact]
    public void Scaled_model_keeps_its_texture_coordinates() =>
        Assert.Equal(coordinates, model.Scaled(2, 1, 1)[DetailLevel.Near].TextureCoordinates);

    [Fact]
    public void Mirrored_model_keeps_its_texture_coordinates() =>
        Assert.Equal(coordinates, model.Mirrored()[DetailLevel.Near].TextureCoordinates);
}
