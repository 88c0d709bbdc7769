namespace Mobbi.DoctorDoctor;

/// <summary>Describes how a figure of the heartbeat scene gets onto a seat: it walks to a point nearby, and jumps from there.</summary>
/// <param name="Target">Point to which the figure walks.</param>
/// <param name="StoppingDistance">Distance from the target at which the figure jumps, in units.</param>
sealed record SeatApproach(AttachPoint Seat, Transform Target, float StoppingDistance, float JumpHeight);
