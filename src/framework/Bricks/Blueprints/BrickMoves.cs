namespace Mobbi;

/// <summary>How a brick of a model moves by itself: it flies to its spot after a tap, hops, and grows when it comes back.</summary>
sealed class BrickMoves(FreeBuildKiroBrick brick)
{
    const float HopTime = 1, HintTime = .7f, GrowTime = .2f;

    readonly RunToken tapPositionCoroutine = new(), scaleCoroutine = new(), wobbleCoroutine = new();

    BuildBlueprint Model => brick.buildBlueprint!;

    public IEnumerator<Wait> FlyTo(Vector3 spot)
    {
        var (run, start, wasClicked) = (tapPositionCoroutine.Next(), brick.Transform.Position, brick.IsClicked);
        float duration = Vector3.Distance(start, spot) >= FreeBuildKiroBrick.ShortFlight ? .6f : .4f, time = 0;
        brick.Transform.Rotation = Quaternion.Identity;
        Model.TappedBlock = brick;
        // On its way it stands nowhere.
        if (wasClicked) BrickBuilding.Instance!.ReleaseBrick(brick);
        brick.Rigidbody?.IsFree = false;
        brick.SetSolid(false);
        brick.controller.PlayTapAudio();
        for (; run.IsNewest && !brick.IsDragged && time <= duration; time += Time.Delta)
        {
            float share = time / duration, height = brick.explodeCurve.At(share);
            var place = Vector3.Lerp(start, spot, share).Add(y: .5f * height);
            // One that stands among others leaves them toward the viewer.
            brick.Transform.Position = wasClicked ? place with { Z = start.Z - height } : place;
            yield return Wait.Frame;
        }
        if (run.IsNewest && !brick.IsDragged)
        {
            brick.SetSolid(true);
            brick.Transform.Position = brick.SetPrevSnapPosition() ? spot : spot.Add(z: -1.5f);
            BrickBuilding.Instance!.PlayClickedAudio();
            brick.LetGoHere();
        }
        EndTap(run);
    }

    /// <summary>There is no room for it yet.</summary>
    public IEnumerator<Wait> HopOnTheSpot()
    {
        var (run, start) = (tapPositionCoroutine.Next(), brick.Transform.Position);
        Model.TappedBlock = brick;
        for (float time = 0; run.IsNewest && !brick.IsDragged && time < HopTime; time += Time.Delta)
        {
            brick.Transform.Position = start.Add(y: .5f * Model.BounceCurve.At(time));
            yield return Wait.Frame;
        }
        if (run.IsNewest && !brick.IsDragged)
        {
            brick.Transform.Position = start;
            brick.FallHere();
        }
        EndTap(run);
    }

    /// <summary>It comes next.</summary>
    public IEnumerator<Wait> Hint()
    {
        var (run, start) = (wobbleCoroutine.Next(), brick.Transform.Position);
        brick.Rigidbody?.IsFree = false;
        brick.controller.PlayPromptAudio();
        for (float time = 0; GoesOn() && time < HintTime; time += Time.Delta)
        {
            brick.Transform.Position = start.Add(y: .7f * Model.BounceCurve.At(time / HintTime));
            yield return Wait.Frame;
        }
        if (!GoesOn()) yield break;
        brick.Transform.Position = start;
        // What it lies on may be taken away later.
        if (!brick.IsHeld) brick.Rigidbody?.IsFree = true;

        bool GoesOn() => run.IsNewest && !brick.IsDragged && Model.TappedBlock != brick;
    }

    public IEnumerator<Wait> Appear()
    {
        var run = scaleCoroutine.Next();
        // A swing that is still on would end at the size from which it grows.
        Glides.Kill(brick.Transform);
        brick.Rigidbody?.IsFree = false;
        for (float time = 0; run.IsNewest && time < GrowTime; time += Time.Delta)
        {
            brick.Transform.LocalScale = new(time / GrowTime);
            yield return Wait.Frame;
        }
        brick.Transform.LocalScale = Vector3.One;
        // Meanwhile a quick hand may have put it onto a peg, or a crane may have taken it.
        if (!brick.IsHeld && !brick.IsClicked && Model.TappedBlock != brick) brick.Rigidbody?.IsFree = true;
    }

    void EndTap(RunToken.RunOf run)
    {
        if (run.IsNewest && Model.TappedBlock == brick) Model.TappedBlock = null;
    }
}
