namespace Mobbi.RescueAdventure;

/// <summary>Nobody is carried out of the picture, where no finger gets at him any more.</summary>
static class InPicture
{
    /// <summary>Units between the edge and whoever is carried there.</summary>
    const float Margin = .45f;

    public static Vector3 KeptInPicture(this Vector3 place)
    {
        float left = Animal.ScreenLeftPosition(place).X + Margin, right = Animal.ScreenRightPosition(place).X - Margin;
        return left < right ? place with { X = Math.Clamp(place.X, left, right) } : place;
    }
}
