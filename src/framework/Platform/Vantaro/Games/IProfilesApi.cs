namespace Vantaro.Games;

public interface IProfilesApi
{
    ProfileResult GetCurrentProfile();
}
