namespace Mobbi.CreativeBuilding;

/// <summary>
/// Those who live on a page. They fold away with it, unless a finger has them or they stand on another: then they come back as soon as
/// their own lies open. A finger can put them back onto their perches.
/// </summary>
public sealed class PageFolk : Component
{
    /// <summary>Units to the side at which the view has arrived.</summary>
    const float Near = .1f;

    /// <summary>Units to each side of its middle that are seen of a page. The next one begins nearer than that.</summary>
    const float Sight = 9.5f;

    /// <summary>Units from the middle of a perch at which somebody is on it or hidden in it, and at which he is beside it.</summary>
    const float Within = .75f, Beside = 1.5f;

    static readonly Wait pause = Wait.Seconds(1);

    public Transform view = null!;

    readonly List<Animal> folk = [];
    readonly List<Transform> perches = [];

    public void Add(Animal somebody)
    {
        folk.Add(somebody);
        perches.Add(somebody.Transform.Parent!);
    }

    public void FoldAway()
    {
        for (int i = 0; i < folk.Count; i++)
            if (folk[i] is { Seat: null, Transform: { Parent: null } target } animal && animal.CanWalk()
                && MathF.Abs(target.Position.X - Transform.Position.X) < Sight)
                target.Parent = perches[i];
    }

    protected override void OnStarted() => Run(KeepInSight());

    protected override void OnUpdate()
    {
        for (int i = 0; i < folk.Count; i++)
        {
            var animal = folk[i];
            // A page that folds would take him out of the hand, and throw him far off.
            if (animal.IsDragged && animal.Transform.Parent == perches[i]) animal.Transform.Parent = null;
            animal.floorLevel = animal.IsDragged || animal.IsInAir ? FloorBelow(animal) : 0;
        }
    }

    float Away => view.Position.X - Transform.Position.X;

    bool IsOpen => MathF.Abs(Away) < Near;

    // The top of a perch of their own on which nobody is, or the ground.
    float FloorBelow(Animal animal) => IsOpen && IsAtPerch(animal, out _) && !folk.Exists(other => other != animal && other.CanWalk() && IsUp(other)
        && MathF.Abs(other.Transform.Position.X - animal.Transform.Position.X) < Beside) ? PuzzleScene.Lookout : 0;

    // The open page has one at its left and one at its right.
    bool IsAtPerch(Animal animal, out float sideOffset)
    {
        sideOffset = animal.Transform.Position.X - view.Position.X;
        return MathF.Abs(MathF.Abs(sideOffset) - PuzzleScene.PerchAside) < Within;
    }

    static bool IsUp(Animal animal) => animal.Transform.Position.Y > PuzzleScene.Lookout / 2;

    IEnumerator<Wait> KeepInSight()
    {
        while (true)
        {
            yield return pause;
            if (Camera.Main is not { } camera) continue;
            if (IsOpen) Sitters.CallBack(folk, camera, Screen.Width);
            if (MathF.Abs(MathF.IEEERemainder(Away, FreeBuildLevelTransition.transitionDistance)) < Near) LeavePerches(camera);
        }
    }

    // On the open page, who is let go over a perch on which somebody is already stands in it, and comes out towards what is built. And
    // whoever a quick finger lets go at its edge would stand on air.
    void LeavePerches(Camera camera)
    {
        foreach (var animal in folk)
        {
            if (animal is not { Seat: null, Transform.Parent: null } || !animal.CanWalk() || animal.Motions.IsUnderWay) continue;
            bool isAtPerch = IsAtPerch(animal, out float sideOffset);
            if (MathF.Abs(sideOffset) > Sight) continue;
            float goal = MathF.CopySign(PuzzleScene.PerchAside - Beside, sideOffset);
            if (IsUp(animal) && !isAtPerch && animal.IsIdle()) animal.Drop();
            else if (!IsUp(animal) && isAtPerch)
                animal.Motions.GoTo(animal.Transform.Position.Add(x: goal - sideOffset), () => animal.Motions.TurnTo(camera.Transform.Position));
        }
    }
}
