namespace Mobbi.RescueAdventure;

/// <summary>Texture of a long, soft cloud for the background of the pillar menu.</summary>
static class CloudPicture
{
    public static readonly Texture Picture = Texture.FromSvg("""
        <svg xmlns='http://www.w3.org/2000/svg' xmlns:xlink='http://www.w3.org/1999/xlink' viewBox='0 0 620 214'>
          <defs>
            <linearGradient id='g' gradientUnits='userSpaceOnUse' x1='0' y1='10' x2='0' y2='200'><stop offset='0' stop-color='#ffffff'/><stop offset='.55' stop-color='#fff6ea'/><stop offset='1' stop-color='#ffe0bf'/></linearGradient>
            <g id='c'>
              <rect x='70' y='52' width='480' height='110' rx='55'/>
              <circle cx='76' cy='112' r='62'/><circle cx='544' cy='114' r='62'/>
              <circle cx='164' cy='74' r='60'/><circle cx='272' cy='64' r='60'/><circle cx='382' cy='66' r='60'/><circle cx='476' cy='80' r='56'/>
              <circle cx='174' cy='142' r='58'/><circle cx='308' cy='146' r='56'/><circle cx='440' cy='143' r='58'/>
            </g>
          </defs>
          <use xlink:href='#c' y='9' fill='#f2bf94'/>
          <use xlink:href='#c' fill='url(#g)'/>
        </svg>
        """, width: 620, height: 214);
}
