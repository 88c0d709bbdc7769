namespace Mobbi.UnderTheSea;

/// <summary>Points in the bossy fish's mouth where it holds flowers.</summary>
/// <param name="Single">For a single flower, and for any hidden flowers when there are more than three.</param>
/// <param name="Two">For two flowers.</param>
/// <param name="Three">For the last three flowers when there are three or more, starting with the last one.</param>
sealed record MouthGrips(Transform Single, Transform[] Two, Transform[] Three)
{
    const int MaxVisible = 3;

    /// <summary>Puts flowers into the fish's mouth. Only the last three are visible.</summary>
    public void Hold(List<Flower> flowers)
    {
        for (int i = 0; i < flowers.Count; i++)
        {
            var flower = flowers[i];
            flower.Transform.Parent = GetGrip(i, flowers.Count);
            flower.Transform.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
            flower.Object.IsActive = flowers.Count - 1 - i < MaxVisible;
        }
    }

    /// <summary>Takes a flower out of the fish's mouth and returns its transform.</summary>
    public static Transform Release(Flower flower)
    {
        flower.Transform.Parent = null;
        flower.Object.IsActive = true;
        return flower.Transform;
    }

    Transform GetGrip(int index, int flowerCount)
    {
        int indexFromEnd = flowerCount - 1 - index;
        if (flowerCount == 2) return Two[index];
        if (flowerCount > 2 && indexFromEnd < MaxVisible) return Three[indexFromEnd];
        return Single;
    }
}
