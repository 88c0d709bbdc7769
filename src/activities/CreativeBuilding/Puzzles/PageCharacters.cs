namespace Mobbi.CreativeBuilding;

/// <summary>
/// Those who live on a page. They fold away with it, unless a finger has them or they stand on another: then they come back as soon as
/// their own lies open. A finger can put them back onto their perches.
/// </summary>
public sealed class PageCharacters : Component
{
    /// <summary>Units to the side at which the view has arrived.</summary>
    const float ArrivalDistance = .1f;

    /// <summary>Units to each side of its middle that are seen of a page. The next one begins nearer than that.</summary>
    const float VisibleHalfWidth = 9.5f;

    /// <summary>Units from the middle of a perch at which somebody is on it or hidden in it, and at which he is beside it.⧉2</summary>
    const float OnPerchDistance = .75f;
    const float BesidePerchDistance = 1.5f;

    static readonly Wait pause = Wait.Seconds(1);

    public Transform view = null!;

    readonly List<Animal> characters = [];
    readonly List<Transform> perches = [];

    public void Add(Animal somebody)
    {
        characters.Add(somebody);
        perches.Add(somebody.Transform.Parent!);
    }

    public void FoldAway()
    {
        for (int i = 0; i < characters.Count; i++)
            if (characters[i] is { Seat: null, Transform: { Parent: null } target } animal && animal.CanWalk()
                && MathF.Abs(target.Position.X - Transform.Position.X) < VisibleHalfWidth)
                target.Parent = perches[i];
    }

    protected override void OnStarted() => Run(KeepInView());

    protected override void OnUpdate()
    {
        for (int i = 0; i < characters.Count; i++)
        {
            var animal = characters[i];
            // A page that folds would take him out of the hand, and throw him far off.
            if (animal.IsDragged && animal.Transform.Parent == perches[i]) animal.Transform.Parent = null;
            animal.floorLevel = animal.IsDragged || animal.IsInAir ? FloorBelow(animal) : 0;
        }
    }

    float DistanceFromView => view.Position.X - Transform.Position.X;

    bool IsOpen => MathF.Abs(DistanceFromView) < ArrivalDistance;

    // The top of a perch of their own on which nobody is, or the ground.
    float FloorBelow(Animal animal) =>
        IsOpen && IsAtPerch(animal, out _) && !characters.Exists(other => other != animal && other.CanWalk() && IsUp(other)
        && MathF.Abs(other.Transform.Position.X - animal.Transform.Position.X) < BesidePerchDistance) ? PuzzleScene.LookoutHeight : 0;

    // The open page has one at its left and one at its right.
    bool IsAtPerch(Animal animal, out float sideOffset)
    {
        sideOffset = animal.Transform.Position.X - view.Position.X;
        return MathF.Abs(MathF.Abs(sideOffset) - PuzzleScene.PerchOffset) < OnPerchDistance;
    }

    static bool IsUp(Animal animal) => animal.Transform.Position.Y > PuzzleScene.LookoutHeight / 2;

    IEnumerator<Wait> KeepInView()
    {
        while (true)
        {
            yield return pause;
            if (Camera.Main is not { } camera) continue;
            if (IsOpen) Sitters.WalkBackIntoView(characters, camera, Screen.Width);
            if (MathF.Abs(MathF.IEEERemainder(DistanceFromView,
                FreeBuildLevelTransition.transitionDistance)) < ArrivalDistance) LeavePerches(camera);
        }
    }

    // On the open page, who is let go over a perch on which somebody is already stands in it, and comes out towards what is built. And
    // whoever a quick finger lets go at its edge would stand on air.
    void LeavePerches(Camera camera)
    {
        foreach (var animal in characters)
        {
            if (animal is not { Seat: null, Transform.Parent: null } || !animal.CanWalk() || animal.Motions.IsUnderWay) continue;
            bool isAtPerch = IsAtPerch(animal, out float sideOffset);
            if (MathF.Abs(sideOffset) > VisibleHalfWidth) continue;
            float goal = MathF.CopySign(PuzzleScene.PerchOffset - BesidePerchDistance, sideOffset);
            if (IsUp(animal) && !isAtPerch && animal.IsIdle()) animal.Drop();
            else if (!IsUp(animal) && isAtPerch)
                animal.Motions.GoTo(animal.Transform.Position.Add(x: goal - sideOffset),
                    () => animal.Motions.TurnTo(camera.Transform.Position));
        }
    }
}
