namespace Mobbi.TrainSetGo;

/// <summary>Object of the landscape with its placement on a plot of land.</summary>
/// <param name="Position">Position relative to the middle of the plot.</param>
/// <param name="Yaw">Yaw in degrees. Objects show their front at 0. Characters and vehicles face the camera at 180 and look to the
/// right at 90.</param>
readonly record struct PlacedToy(Toy Toy, Vector3 Position, float Yaw = 0, float Size = 1);
