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
        {
            // The attach point faces the camera.
            Vector3 position = new(0, -depth * CongaCast.DancerHeight, -GetDistanceBehindVine(id));
            point.hangTransforms[id] = point.Object.AddChild($"{id} hang position", position).Transform;
        }
        renderer.riders.Add((point.Transform, index));
        return point;
    }

    /// <summary>
    /// Distance of a dancer's body behind the vine, in units. The vine passes in front of the throats of quadrupeds, below their chins.
    /// </summary>
    static float GetDistanceBehindVine(CongaAnimalID id) => id switch
    {
        CongaAnimalID.Jaguar => 1.15f,
        CongaAnimalID.Llama => .5f,
        _ => 0,
    };
}
