namespace Toybox;

/// <summary>Shows a jointed toy: rigid parts on joints that are scene objects, which animators and play code turn.</summary>
public sealed class PuppetRenderer : Renderer
{
    readonly Transform?[] joints = new Transform?[Pose.Joints];
    Colour[] colours = [];
    Puppet? puppet;
    int posedFace;
    bool shut, posedShut;

    public Puppet Puppet => puppet!;

    /// <summary>The cell of the printed face that shows: the worn one, else that of the pose.</summary>
    public int FaceCell
    {
        get => WornFace ?? posedFace;
        set => posedFace = value;
    }

    /// <summary>A face that stays whatever moves the toy makes.</summary>
    public int? WornFace { get; set; }

    /// <summary>Shows the same face with shut eyes. A pose may shut them too.</summary>
    public bool EyesShut
    {
        get => shut || posedShut;
        set => shut = value;
    }

    public override Bounds Bounds => puppet!.Room.At(Transform.ToWorld);

    /// <summary>The object of a joint, or none if the toy does without it.</summary>
    public Transform? this[Joint joint] => joints[(int)joint];

    /// <summary>The colour of each part, in the order of <see cref="Puppet.Parts"/>; this toy's own.</summary>
    public Span<Colour> Colours => colours;

    /// <summary>Makes an object for every joint, below this one, in its pose at rest.</summary>
    public void Assemble(Puppet puppet)
    {
        if (this.puppet is not null) throw new InvalidOperationException($"{Name} is a {this.puppet} already.");
        (this.puppet, FaceCell) = (puppet, puppet.FaceCell);
        foreach (var part in puppet.Parts) part.Model.Prepare();
        colours = [.. puppet.Parts.Select(part => part.Colour)];
        var rest = new Pose();
        foreach (ref readonly var bone in puppet.Bones)
        {
            var on = bone.Joint == Joint.Root ? Transform : joints[(int)bone.On]!;
            joints[(int)bone.Joint] = new SceneObject(bone.Joint.ToString(), on).Transform;
        }
        Show(rest);
    }

    /// <summary>Writes every joint.</summary>
    public void Show(Pose pose)
    {
        foreach (ref readonly var bone in puppet!.Bones)
        {
            var (move, turn, size) = puppet.Local(bone, pose);
            joints[(int)bone.Joint]!.SetLocal(move, turn, size);
        }
        (posedFace, posedShut) = (pose.FaceCell ?? puppet.FaceCell, pose.EyesShut);
    }

    /// <summary>Where parts are drawn, indexed by joint.</summary>
    internal void Place(Span<Matrix4x4> parts)
    {
        foreach (ref readonly var bone in puppet!.Bones)
            parts[(int)bone.Joint] = Matrix4x4.CreateScale(bone.Size * puppet.Measure) * joints[(int)bone.Joint]!.ToWorld;
    }
}
