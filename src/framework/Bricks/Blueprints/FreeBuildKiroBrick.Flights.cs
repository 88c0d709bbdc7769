namespace Mobbi;

/// <summary>All that it does by itself: it flies out of the model and to its spot, hops, and comes back when it is lost.</summary>
public partial class FreeBuildKiroBrick
{
    /// <summary>How far to the side it may fly out, and how much further away from the middle of the building it goes then.</summary>
    const float Scatter = 1.4f, Outward = .6f;

    /// <summary>Flights that are shorter take less time.</summary>
    const float ShortFlight = 1.05f;

    /// <summary>Seconds until a brick that has landed can be touched.</summary>
    const float LandingTime = .5f;

    readonly RunToken tapPositionCoroutine = new(), scaleCoroutine = new(), wobbleCoroutine = new();

    public void ExplodeBlock() => Run(BlockExplodePath());

    /// <summary>Hops, to say that it comes next.</summary>
    public void HintWobble()
    {
        if (!IsClicked && !IsDragged && buildBlueprint!.TappedBlock != this) Run(Hint());
    }

    /// <summary>Brings it back into the picture.</summary>
    public void OffScreen()
    {
        Interactable = false;
        DropFromScreenPos(0, 0);
    }

    /// <summary>Falls from above the building, anywhere in the picture.</summary>
    public override void DropFromScreenPos(float x, float y)
    {
        if (!BrickBuilding.Instance.IsAlive()) return;
        Building.ReleaseBrick(this);
        IsClicked = aligned = false;
        rgdbody?.Velocity = default;
        Transform.Position = new(Chance.Between(buildBlueprint!.ScreenLeftBounds.X + 2.5f, buildBlueprint.ScreenRightBounds.X - 2.5f),
            Building.Transform.Position.Y + 5, Building.LooseDepth);
        controller!.PlayExplodingAudio();
        ScaleAppearance();
        Interactable = true;
        BecomeLoose();
    }

    public void ScaleAppearance() => Run(Appear());

    protected virtual IEnumerator<Wait> BlockExplodePath()
    {
        Transform.Parent = null;
        var start = Transform.Position;
        float x = Chance.Between(start.X - Scatter, start.X + Scatter);
        var goal = new Vector3(x + (x >= Building.Transform.Position.X ? Outward : -Outward), start.Y, Building.LooseDepth);
        IsClicked = false;
        Interactable = false;
        if (rgdbody is { } body) (body.IsFree, body.Velocity, body.Frozen) = (true, default, Axes.Depth);
        float duration = MathF.Abs(goal.X - start.X) < ShortFlight ? .4f : .65f;
        controller!.PlayExplodingAudio();
        yield return Wait.For(Run(Utils.DoActionForDuration(duration,
            share => Transform.Position = Vector3.Lerp(start, goal, share).Add(y: .8f * explodeCurve.At(share)))));
        rgdbody?.Velocity = default;
        Building.ReleaseBrick(this);
        BecomeLoose();
        yield return Wait.Seconds(LandingTime);
        Interactable = true;
        isExploded = true;
    }

    IEnumerator<Wait> FlyTo(Vector3 spot)
    {
        var (run, blueprint, start, wasClicked) = (tapPositionCoroutine.Next(), buildBlueprint!, Transform.Position, IsClicked);
        float duration = Vector3.Distance(start, spot) >= ShortFlight ? .6f : .4f, time = 0;
        Transform.Rotation = Quaternion.Identity;
        blueprint.TappedBlock = this;
        rgdbody?.IsFree = false;
        SetSolid(false);
        controller!.PlayTapAudio();
        for (; run.IsNewest && !IsDragged && time <= duration; time += Time.Delta)
        {
            float share = time / duration, height = explodeCurve.At(share);
            var place = Vector3.Lerp(start, spot, share).Add(y: .5f * height);
            // One that stands among others leaves them toward the viewer.
            Transform.Position = wasClicked ? place with { Z = start.Z - height } : place;
            yield return Wait.Frame;
        }
        if (run.IsNewest && !IsDragged)
        {
            SetSolid(true);
            Transform.Position = SetPrevSnapPosition() ? spot : spot.Add(z: -1.5f);
            Building.PlayClickedAudio();
            touchEventData = null;
            base.OnPointerUp(null);
        }
        LeaveTap(run);
    }

    // There is no room for it yet.
    IEnumerator<Wait> HopOnTheSpot()
    {
        var (run, start) = (tapPositionCoroutine.Next(), Transform.Position);
        buildBlueprint!.TappedBlock = this;
        for (float time = 0; run.IsNewest && !IsDragged && time < 1; time += Time.Delta)
        {
            Transform.Position = start.Add(y: .5f * buildBlueprint.BounceCurve.At(time));
            yield return Wait.Frame;
        }
        if (run.IsNewest && !IsDragged)
        {
            Transform.Position = start;
            touchEventData = null;
            Building.ReleaseBrick(this);
            LetFall();
        }
        LeaveTap(run);
    }

    IEnumerator<Wait> Hint()
    {
        var (run, start, blueprint) = (wobbleCoroutine.Next(), Transform.Position, buildBlueprint!);
        bool GoesOn() => run.IsNewest && !IsDragged && blueprint.TappedBlock != this;

        rgdbody?.IsFree = false;
        controller!.PlayPromptAudio();
        for (float time = 0; GoesOn() && time < .7f; time += Time.Delta)
        {
            Transform.Position = start.Add(y: .7f * blueprint.BounceCurve.At(time / .7f));
            yield return Wait.Frame;
        }
        if (!GoesOn()) yield break;
        Transform.Position = start;
        // What it lies on may be taken away later.
        if (touchEventData is null) rgdbody?.IsFree = true;
    }

    IEnumerator<Wait> Appear()
    {
        var run = scaleCoroutine.Next();
        rgdbody?.IsFree = false;
        for (float time = 0; run.IsNewest && time < .2f; time += Time.Delta)
        {
            Transform.LocalScale = new(time / .2f);
            yield return Wait.Frame;
        }
        Transform.LocalScale = Vector3.One;
        // A crane may have taken it meanwhile.
        if (touchEventData is null && buildBlueprint!.TappedBlock != this) rgdbody?.IsFree = true;
    }

    void LeaveTap(RunToken.RunOf run)
    {
        if (run.IsNewest && buildBlueprint!.TappedBlock == this) buildBlueprint.TappedBlock = null;
    }
}
