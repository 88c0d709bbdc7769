namespace Mobbi;

/// <summary>How a brick of a model moves by itself: it flies to its spot after a tap, hops, and grows when it comes back.</summary>
sealed class BrickTweens(FreeBuildKiroBrick brick)
{
    const float HopTime = 1;
    const float HintTime = .7f;
    const float GrowTime = .2f;

    Coroutine? movement;
    Coroutine? scaling;
    Coroutine? wobbling;

    BuildBlueprint Model => brick.buildBlueprint;

    public void FlyTo(Vector3 position) => brick.Restart(ref movement, Fly(position));

    /// <summary>There is no room for it yet.</summary>
    public void HopOnTheSpot() => brick.Restart(ref movement, Hop());

    /// <summary>It comes next.</summary>
    public void Hint()
    {
        var start = brick.Transform.Position;
        brick.Rigidbody?.IsDynamic = false;
        brick.controller.PlayPromptAudio();
        brick.Over(ref wobbling, HintTime,
            progress => brick.Transform.Position = start.Add(y: .7f * Model.bounceCurve.Evaluate(progress)),
            onComplete: () =>
            {
                // It has to fall when what it lies on is taken away.
                if (!brick.IsHeld) brick.Rigidbody?.IsDynamic = true;
            },
            asLongAs: () => !brick.IsDragged && Model.TappedBlock != brick);
    }

    public void Appear()
    {
        // A glide that still scales it would set the size, too.
        Tweening.Kill(brick.Transform);
        brick.Rigidbody?.IsDynamic = false;
        brick.Over(ref scaling, GrowTime, progress => brick.Transform.LocalScale = new(progress), onComplete: () =>
        {
            // Meanwhile a quick hand may have put it onto a peg, or a crane may have taken it.
            if (!brick.IsHeld && !brick.IsClicked && Model.TappedBlock != brick) brick.Rigidbody?.IsDynamic = true;
        });
    }

    IEnumerator<Wait> Fly(Vector3 position)
    {
        var start = brick.Transform.Position;
        bool wasClicked = brick.IsClicked;
        brick.Transform.Rotation = Quaternion.Identity;
        Model.TappedBlock = brick;
        try
        {
            // In the air it is no part of the building.
            if (wasClicked) BrickBuilding.Instance.ReleaseBrick(brick);
            brick.Rigidbody?.IsDynamic = false;
            brick.SetSolid(false);
            brick.controller.PlayTapAudio();
            yield return brick.Over(Vector3.Distance(start, position) >= FreeBuildKiroBrick.ShortFlightDistance ? .6f : .4f, progress =>
            {
                float height = brick.explodeCurve.Evaluate(progress);
                var point = Vector3.Lerp(start, position, progress).Add(y: .5f * height);
                // One that stands in the building comes out of it toward the viewer.
                brick.Transform.Position = wasClicked ? point with { Z = start.Z - height } : point;
            }, asLongAs: () => !brick.IsDragged);
            if (brick.IsDragged) yield break;
            brick.SetSolid(true);
            brick.Transform.Position = brick.SetPrevSnapPosition() ? position : position.Add(z: -1.5f);
            BrickBuilding.Instance.PlayClickedAudio();
            brick.ReleaseHere();
        }
        finally { EndTap(); }
    }

    IEnumerator<Wait> Hop()
    {
        var start = brick.Transform.Position;
        Model.TappedBlock = brick;
        try
        {
            yield return brick.Over(HopTime,
                progress => brick.Transform.Position = start.Add(y: .5f * Model.bounceCurve.Evaluate(progress)),
                asLongAs: () => !brick.IsDragged);
            if (!brick.IsDragged) brick.FallHere();
        }
        finally { EndTap(); }
    }

    void EndTap()
    {
        if (Model.TappedBlock == brick) Model.TappedBlock = null;
    }
}
