namespace Toybox.MenuPictures;

/// <summary>Placement of a model on a parallax layer of the landscape behind the menu.</summary>
/// <param name="Height">Height to which the model is scaled, in units.</param>
/// <param name="Y">Height of the model above the ground, in units.</param>
sealed record StripToy(Toy Toy, float X, float Height, float Yaw = 0, float Y = 0);
