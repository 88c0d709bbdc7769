namespace Mobbi.TrainSetGo;

/// <summary>Toy placed on a plot of land.</summary>
/// <param name="Position">Position relative to the middle of the plot.</param>
/// <param name="Yaw">Yaw in degrees. Objects show their front at 0. People, animals and vehicles face the camera at 180 and look to the
/// right at 90.</param>
/// <param name="Size">Scale of the toy.</param>
readonly record struct PlacedToy(Toy Toy, Vector3 Position, float Yaw = 0, float Size = 1);
