namespace Mobbi.DoctorDoctor;

/// <summary>Head of the doctor in the heartbeat room. It does not look around on its own.</summary>
sealed class HeartbeatDoctorHead : TottleHead
{
    public override bool CanLookAround => false;
}
