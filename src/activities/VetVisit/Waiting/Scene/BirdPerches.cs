namespace Mobbi.AtTheVet;

/// <summary>Bird perches in the vet's yard.</summary>
/// <param name="Ground">Attach point on the ground, for short rests.</param>
/// <param name="TowerTip">Attach point on the tip of the clock tower.</param>
sealed record BirdPerches(AttachPoint Tree, AttachPoint Ground, AttachPoint TowerTip);
