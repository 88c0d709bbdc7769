namespace Toybox.Examples;

/// <summary>Strolls about, stops to look around, waves now and then, and strolls on.</summary>
public sealed class Stroller : Component
{
    static readonly string[] pastimes = ["Wave", "Laugh", "Celebrate"];

    Walker? walker;
    Animator? animator;

    protected override void OnStarted()
    {
        (walker, animator) = (this.Get<Walker>(), this.Get<Animator>());
        animator!.SetBool("IsIdle", true);
        Run(Stroll());
    }

    IEnumerator<Wait> Stroll()
    {
        var area = WalkArea.Of(Object.Scene)!;
        while (true)
        {
            var way = Chance.InCircle() * 14;
            var goal = Transform.Position + new Vector3(way.X, 0, way.Y);
            if (!area.IsFree(goal) || IsTaken(goal)) goal = Transform.Position;
            else
            {
                walker!.Destination = goal;
                while (walker.IsPathPending || walker.HasPath)
                {
                    animator!.SetFloat("WalkSpeed", walker.Velocity.Length());
                    yield return Wait.Frame;
                }
                animator!.SetFloat("WalkSpeed", 0);
                if (Chance.Happens(.4f)) animator.SetTrigger(Chance.Pick(pastimes));
                yield return Wait.Seconds(Chance.Between(.8f, 3));
            }
            yield return Wait.Frame;
        }
    }

    // Nobody wants to stand where somebody else will be.
    bool IsTaken(Vector3 place)
    {
        foreach (var other in Object.Scene.FindAll<Walker>())
            if (other != walker && Vector3.Distance(other.Destination, place) < 2 * other.Radius + .6f) return true;
        return false;
    }
}
