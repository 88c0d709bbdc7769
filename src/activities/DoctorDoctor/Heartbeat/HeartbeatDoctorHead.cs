namespace Mobbi.DoctorDoctor;

/// <summary>Head of the doctor in the heartbeat scene. Unlike other heads, it does not look around on its own.</summary>
sealed class HeartbeatDoctorHead : TottleHead
{
    public override bool CanLookAround => false;
}
