namespace Mobbi.AtTheVet;

/// <summary>Attach points in the vet's yard to which birds fly.</summary>
/// <param name="Ground">Place on the ground at which a bird rests for a moment.</param>
/// <param name="TowerTip">Tip of the clock tower.</param>
sealed record BirdPerches(AttachPoint Tree, AttachPoint Ground, AttachPoint TowerTip);
