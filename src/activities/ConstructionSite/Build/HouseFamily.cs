namespace Mobbi.ConstructionSite;

/// <summary>Family for whom the player builds houses. Its members walk in one after another, and cheer for every finished house.</summary>
sealed class HouseFamily(BuildItController site)
{
    const float EntranceDelay = .4f;
    const float CheerDelay = .3f;

    /// <summary>Number of family members that have arrived.</summary>
    int characterCount;

    Camera ViewCamera => Camera.GetCameraOf(site);

    /// <summary>
    /// Coroutine that makes all family members walk onto the site. Once the last one has arrived, the first house is chosen.
    /// </summary>
    public IEnumerator<Wait> Enter()
    {
        for (int i = 0; i < site.familyMembers.Length; i++)
        {
            site.RunCoroutine(WalkOntoSite(site.familyMembers[i], site.walkOnPoints[i].Position));
            yield return Wait.Seconds(EntranceDelay);
        }
    }

    IEnumerator<Wait> WalkOntoSite(BasicHuman member, Vector3 position)
    {
        yield return Wait.For(WalkIn(member, position));
        yield return Wait.For(TurnToCamera(member));
        member.WaveAt(ViewCamera.Transform);
        yield return Wait.Seconds(EntranceDelay);

        characterCount++;
        bool hasFamilyArrived = characterCount == site.familyMembers.Length;
        // If the player has left the scene and come back in the meantime, there is already a house.
        if (hasFamilyArrived && site.ActiveBuild is null) site.CreateNewBuild();
    }

    IEnumerator<Wait> WalkIn(BasicHuman member, Vector3 position)
    {
        const float WalkSeconds = 2.5f;
        var edge = ViewCamera.GetLeftEdge(position, distance: BuildItController.EdgeMargin);
        member.Transform.SetPose(edge, Angle.LookRotation(Vector3.UnitX));
        member.CurrentWalkSpeed = 2;
        yield return member.Transform.Fly(position, WalkSeconds);
        member.CurrentWalkSpeed = 0;
    }

    /// <summary>Coroutine that makes a family member jump and turn to the camera.</summary>
    IEnumerator<Wait> TurnToCamera(BasicHuman member)
    {
        const float JumpSeconds = .45f;
        const float JumpHeight = .25f;
        var position = member.Transform.Position;
        var towardViewer = Angle.LookRotation((ViewCamera.Transform.Position - position).With(y: 0));
        site.PlayAudio(site.jumpClip);
        member.animator.SetTrigger("Jump");
        yield return member.Transform.Fly(position, JumpSeconds, JumpHeight, towardViewer);
    }

    /// <summary>Coroutine that makes the family members cheer one after another.</summary>
    public IEnumerator<Wait> Cheer()
    {
        foreach (var member in site.familyMembers)
        {
            member.animator.SetTrigger("Cheer");
            site.CallAfter(GameRandom.Range(0, .5f), () => site.PlayAudio(site.cheerClip));
            yield return Wait.Seconds(CheerDelay);
        }
    }
}
