namespace Mobbi.SummerAdventure;

using static CongaAnimal;

/// <summary>Adds the attach points for dancers on the vine.</summary>
static class VinePoints
{
    /// <summary>
    /// Distance from the vine down to the dancer's feet, as a fraction of the dancer's height. Some dancers hang by their hands, quadrupeds
    /// by their chins, and the toucan by its beak.
    /// </summary>
    static readonly (CongaAnimalID Id, float Depth)[] hangingDepths =
    [
        (CongaAnimalID.Human, .8f), (CongaAnimalID.Monkey, .98f), (CongaAnimalID.Sloth, .98f),
        (CongaAnimalID.Jaguar, .62f), (CongaAnimalID.Llama, .52f), (CongaAnimalID.Toucan, .74f),
    ];

    /// <summary>Adds an attach point for a dancer on the vine. It moves with the vine.</summary>
    /// <param name="index">Index of the point on the vine's line renderer.</param>
    public static VineAttachPoint AddVinePoint(this SubScene scene, VineRenderer renderer, int index)
    {
        var point = scene.AddAttachPoint<VineAttachPoint>("Vine attach point", renderer.GetRestPoint(index), isSeat: false);
        point.vineRenderer = renderer;
        foreach (var (id, depth) in hangingDepths)
            point.hangTransforms[id] = point.Object.AddChild($"{id} hang position", new(0, -depth * CongaCast.DancerHeight, 0)).Transform;
        renderer.riders.Add((point.Transform, index));
        return point;
    }
}
