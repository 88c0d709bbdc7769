namespace Mobbi.RescueAdventure;

/// <summary>The cat's escape from the dog: it hops around the tree trunk, and then leaps up the back of it.</summary>
sealed class TreeClimb(CatRescueCat cat, CatJumps jumps)
{
    Vector3 Foot => cat.tree.Transform.Position;

    /// <summary>Coroutine that makes the cat hop past the front of the tree and around to the back of the trunk.</summary>
    public IEnumerator<Wait> HopRoundTrunk()
    {
        float frontZ = Foot.Z - Grid.PegSpacing;
        float backZ = Foot.Z + Grid.PegSpacing;
        float rightX = Foot.X + Grid.PegSpacing;
        yield return jumps.JumpTo(new(cat.Transform.Position.X, cat.floorLevel, frontZ), durationFactor: .33f, heightFactor: .5f);
        // The hops past the front have equal lengths.
        float startX = cat.Transform.Position.X;
        float distance = rightX - startX;
        int hopCount = Math.Max((int)(MathF.Abs(distance) / CatJumps.HopLength), 1);
        for (int i = 1; i <= hopCount; i++) yield return HopQuicklyTo(startX + distance * i / hopCount, frontZ);
        yield return HopQuicklyTo(rightX, backZ);
        yield return HopQuicklyTo(Foot.X, backZ);
    }

    /// <summary>Makes the cat leap halfway up the back of the trunk.</summary>
    public Coroutine LeapHalfwayUp()
    {
        // Almost straight up. A slight tilt towards the viewer defines on which side the cat's back is.
        Vector3 upTrunk = new(0, 1, -.01f);
        var halfway = Vector3.Lerp(Foot, cat.tree.Top, .5f).Add(z: Grid.PegSpacing / 2);
        return jumps.JumpTo(halfway, facing: upTrunk);
    }

    Coroutine HopQuicklyTo(float x, float z)
    {
        cat.PlayOnce(cat.hopAlongClip);
        return jumps.JumpTo(new(x, cat.floorLevel, z), durationFactor: .67f, heightFactor: .67f);
    }
}
