namespace Mobbi.Farm;

/// <summary>The tractor's lane. Characters in front of the moving tractor hop out of its way.</summary>
sealed class TractorLane(FarmTractor tractor)
{
    /// <summary>Half the width of the lane, in units. The lane ends just short of the plane in which characters are dragged.</summary>
    const float HalfWidth = 1.45f;

    /// <summary>
    /// Length of the area that characters clear in front of the tractor, in units. Longer than the tractor, because hopping away takes
    /// time.
    /// </summary>
    const float FrontLength = 4.5f;

    const float BackLength = 2;

    float lastX;

    /// <summary>Makes characters in front of the tractor hop aside, towards the barn or the camera. Call once per frame.</summary>
    public void MoveCharactersAside()
    {
        float x = tractor.Transform.Position.X;
        float movement = x - lastX;
        lastX = x;
        if (movement == 0) return;
        foreach (var character in GM_Controller.Instance!.AllCharacters)
        {
            bool canHop = character is { Seat: null, IsBusy: false, Motions.IsMoving: false } && character.CanWalk();
            if (canHop && IsInTheWay(character.Transform.Position, MathF.Sign(movement))) MoveAside(character);
        }
    }

    bool IsInTheWay(Vector3 position, int direction)
    {
        if (MathF.Abs(position.Z) > HalfWidth) return false;
        float distanceAhead = (position.X - tractor.Transform.Position.X) * direction;
        return distanceAhead is not (< -BackLength or > FrontLength);
    }

    static void MoveAside(AbstractCharacter character)
    {
        const float BarnSideZ = 1.7f;
        const float CameraSideZ = -1.6f;
        var position = character.Transform.Position;
        var target = new SceneObject($"{character.Name} step-aside target").Transform;
        target.SetPose(position with { Z = position.Z > 0 ? BarnSideZ : CameraSideZ }, character.Transform.Rotation);
        character.Motions.HopTo(target, doAlways: target.Object.Destroy);
    }
}
