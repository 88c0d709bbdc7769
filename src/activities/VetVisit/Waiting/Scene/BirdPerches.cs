namespace Mobbi.AtTheVet;

/// <summary>Attach points in the vet's yard where birds can perch.</summary>
/// <param name="Ground">Attach point on the ground, where a bird rests for a moment.</param>
/// <param name="TowerTip">Attach point on the tip of the clock tower.</param>
sealed record BirdPerches(AttachPoint Tree, AttachPoint Ground, AttachPoint TowerTip);
