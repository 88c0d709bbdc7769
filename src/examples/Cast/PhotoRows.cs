namespace Toybox.Examples;

/// <summary>Arranges the characters of a <see cref="FamilyPhoto"/> in rows, one row per step.</summary>
static class PhotoRows
{
    /// <summary>Space above the tallest character in a row, in units.</summary>
    public const float Headroom = .5f;

    public const float StepDepth = 3.4f;

    // Sine of the camera's pitch: the factor that converts the depth of a step to its height in the picture.
    const float PitchSine = .14f;

    const int MaxRows = 9;

    /// <summary>Splits the characters into rows so that the page's aspect ratio is close to the screen's.</summary>
    public static List<List<PhotoMember>> Arrange(PhotoMember[] members)
    {
        float totalWidth = members.Sum(member => member.Width);
        return Enumerable.Range(1, MaxRows)
            .Select(rowCount => SplitIntoRows(members, totalWidth / rowCount).ToList())
            .MinBy(GetAspectRatioError)!;
    }

    static float GetAspectRatioError(List<List<PhotoMember>> rows)
    {
        float height = rows.Sum(static row => row.Max(static member => member.Height) + Headroom + StepDepth * PitchSine);
        return MathF.Abs(GetMaxWidth(rows) / height - 16 / 9f);
    }

    public static float GetMaxWidth(List<List<PhotoMember>> rows) => rows.Max(row => row.Sum(member => member.Width));

    static IEnumerable<List<PhotoMember>> SplitIntoRows(PhotoMember[] members, float maxWidth)
    {
        var row = new List<PhotoMember>();
        float rowWidth = 0;
        foreach (var member in members)
        {
            if (rowWidth + member.Width / 2 > maxWidth && row.Count > 0)
            {
                yield return row;
                row = [];
                rowWidth = 0;
            }
            row.Add(member);
            rowWidth += member.Width;
        }
        yield return row;
    }
}
