namespace Mobbi.DoctorDoctor;

/// <summary>A family in the waiting room.</summary>
sealed record WR_KidAndParentPair(WR_Tottle Kid, WR_Tottle Parent)
{
    public bool IsLeaving { get; set; }

    /// <summary>How many of the two have reached the exit.</summary>
    public int NumFamilyOutScene { get; set; }
}
