namespace Mobbi.DoctorDoctor;

/// <summary>Never wanders.</summary>
sealed class HeartbeatDoctorHead : TottleHead
{
    public override bool CanLookAround => false;
}
