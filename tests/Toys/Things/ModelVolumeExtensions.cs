namespace Toybox.Toys.Tests.Things;

static class ModelVolumeExtensions
{
    /// <summary>Returns the volume of a model with a closed surface, as the sum of signed tetrahedron volumes.</summary>
    public static float MeasureVolume(this Model model)
    {
        var mesh = model[DetailLevel.Near];
        float sum = 0;
        for (int i = 0; i + 2 < mesh.Indices.Length; i += 3)
            sum += Vector3.Dot(Corner(i), Vector3.Cross(Corner(i + 1), Corner(i + 2))) / 6;
        return MathF.Abs(sum);

        Vector3 Corner(int index) => mesh.Vertices[mesh.Indices[index]].Position;
    }
}
