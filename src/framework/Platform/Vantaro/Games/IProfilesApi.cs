namespace Vantaro.Games;

/// <summary>Provides the player profiles of the platform.</summary>
public interface IProfilesApi
{
    ProfileResult GetCurrentProfile();
}
