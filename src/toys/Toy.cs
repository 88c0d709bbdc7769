using System.Collections.Concurrent;

namespace Toybox.Toys;

/// <summary>
/// A toy that can stand in any scene: what it looks like, where it can be touched, and where others sit, hold and plug. The shop has a
/// shelf a kind, see the files beside this one; each toy is one call, built once and shared by all its copies.
/// </summary>
public sealed partial class Toy : IDesign
{
    static readonly ConcurrentDictionary<object, Lazy<Toy>> built = [];

    public required string Name { get; init; }

    /// <summary>What it looks like, if it has no joints.</summary>
    public Model? Model { get; init; }

    /// <summary>What it looks like, if something on it moves.</summary>
    public Puppet? Puppet { get; init; }

    /// <summary>Taken by all parts of the model that are painted in its tint.</summary>
    public Colour Colour { get; init; } = Palette.Milk;

    public float Opacity { get; init; } = 1;

    public Role Role { get; init; }

    /// <summary>What it does when nobody asks for anything else.</summary>
    public Clip? Plays { get; init; }

    /// <summary>What it can do, if that is more.</summary>
    public AnimatorController? Moves { get; init; }

    /// <summary>Blinks and looks around; its hair, ears and tail trail.</summary>
    public bool IsAlive { get; init; }

    /// <summary>Where it is touched. Toys get the box around their model unless this says otherwise; backdrops get none.</summary>
    public IReadOnlyList<Solid>? Solids { get; init; }

    /// <summary>Pegs, seats and holds.</summary>
    public IReadOnlyList<Spot> Spots { get; init; } = [];

    public void Furnish(SceneObject thing)
    {
        PuppetRenderer? body = null;
        if (Puppet is not null)
        {
            body = thing.With<PuppetRenderer>();
            body.Role = Role;
            body.Assemble(Puppet);
        }
        else
        {
            var look = thing.With<ModelRenderer>();
            (look.Model, look.Colour, look.Opacity, look.Role) = (Model, Colour, Opacity, Role);
        }
        if ((Moves ?? (Plays is null ? null : ThingMoves.Doing(Plays))) is { } moves)
            thing.With<Animator>(animator => animator.Controller = moves);
        if (IsAlive) thing.With<Actor>();
        foreach (var solid in Solids ?? (Role == Role.Backdrop ? [] : [AroundAll()])) solid.Furnish(thing);
        foreach (var spot in Spots)
        {
            var on = spot.On is { } joint ? body?[joint] ?? thing.Transform : thing.Transform;
            var place = new SceneObject(spot.Name, on);
            place.Transform.SetLocal(spot.At, Angle.Turn(spot.Angles), Vector3.One);
            place.With<SpotMark>().Kind = spot.Kind;
        }
    }

    /// <summary>Builds a toy for the first one who asks, on any thread, and gives the same to all others.</summary>
    /// <param name="key">The call with all its options.</param>
    static Toy Once(object key, Func<Toy> build) => built.GetOrAdd(key, _ => new(build)).Value;

    Solid AroundAll()
    {
        var room = Model?[Level.Far].Bounds ?? Puppet!.AtRest;
        return Solid.Box(room.High - room.Low, room.Centre);
    }
}
