namespace Mobbi.DoctorDoctor;

/// <summary>Component for the head of the doctor in the heartbeat scene. The head does not look around on its own.</summary>
sealed class HeartbeatDoctorHead : TottleHead
{
    public override bool CanLookAround => false;
}
