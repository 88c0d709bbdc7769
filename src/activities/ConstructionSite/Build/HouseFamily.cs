namespace Mobbi.ConstructionSite;

/// <summary>Family for which the player builds houses. Its members walk in one after another, and cheer for each finished house.</summary>
sealed class HouseFamily(BuildItController site)
{
    const float EntranceDelay = .4f;
    const float CheerDelay = .3f;

    /// <summary>Number of members that have arrived.</summary>
    int characterCount;

    /// <summary>Coroutine that makes all members walk onto the site. When the last one has arrived, the first house is chosen.</summary>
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
        const float WalkSeconds = 2.5f;
        const float JumpSeconds = .45f;
        const float JumpHeight = .25f;
        var body = member.Transform;
        var camera = Camera.GetCameraOf(site);
        body.SetPose(camera.GetLeftEdge(position, distance: BuildItController.EdgeMargin), Angle.LookRotation(Vector3.UnitX));
        member.CurrentWalkSpeed = 2;
        yield return body.Fly(position, WalkSeconds);
        member.CurrentWalkSpeed = 0;

        var towardViewer = Angle.LookRotation((camera.Transform.Position - position).With(y: 0));
        site.PlayAudio(site.jumpClip);
        member.animator.SetTrigger("Jump");
        yield return body.Fly(position, JumpSeconds, JumpHeight, towardViewer);
        member.WaveAt(camera.Transform);
        yield return Wait.Seconds(EntranceDelay);

        characterCount++;
        bool hasFamilyArrived = characterCount == site.familyMembers.Length;
        // If the player has left the scene and come back in the meantime, there is already a house.
        if (hasFamilyArrived && site.ActiveBuild is null) site.CreateNewBuild();
    }

    /// <summary>Coroutine that makes the members cheer one after another.</summary>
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
