namespace Mobbi.DoctorDoctor;

/// <summary>Approach of a figure to a seat in the heartbeat scene: it walks to a nearby point, and jumps from there.</summary>
/// <param name="Target">Point towards which the figure walks.</param>
/// <param name="StoppingDistance">Distance from the target at which the figure jumps, in units.</param>
sealed record SeatApproach(AttachPoint Seat, Transform Target, float StoppingDistance, float JumpHeight);
