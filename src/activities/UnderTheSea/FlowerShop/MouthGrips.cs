namespace Mobbi.UnderTheSea;

/// <summary>Points in the mouth of the bossy fish at which it holds flowers.</summary>
/// <param name="Single">Point for a single flower, and for flowers that are hidden because there are more than three.</param>
/// <param name="Two">Points for two flowers.</param>
/// <param name="Three">Points for the last three flowers if there are three or more, starting with the last one.</param>
sealed record MouthGrips(Transform Single, Transform[] Two, Transform[] Three)
{
    const int MaxVisible = 3;

    /// <summary>Puts flowers into the mouth of the fish. Only the last three are visible.</summary>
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

    /// <summary>Takes a flower out of the mouth of the fish, and returns its transform.</summary>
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
