namespace Vantaro.Games;

/// <summary>Access to the player profiles of the platform.</summary>
public interface IProfilesApi
{
    ProfileResult GetCurrentProfile();
}
