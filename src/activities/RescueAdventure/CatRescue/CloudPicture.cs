namespace Mobbi.RescueAdventure;

/// <summary>A long soft cloud that hangs from the upper edge.</summary>
static class CloudPicture
{
    public static readonly Picture Picture = Picture.Svg("""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 760 214'>
          <defs><linearGradient id='g' gradientUnits='userSpaceOnUse' x1='0' y1='20' x2='0' y2='214'><stop offset='0' stop-color='#fffaf2'/><stop offset='1' stop-color='#ffdcb8'/></linearGradient></defs>
          <g fill='url(#g)'>
            <rect x='60' y='-40' width='640' height='214' rx='70'/>
            <circle cx='82' cy='96' r='76'/><circle cx='678' cy='96' r='76'/>
            <circle cx='196' cy='138' r='70'/><circle cx='330' cy='146' r='66'/><circle cx='460' cy='142' r='70'/><circle cx='584' cy='136' r='68'/>
          </g>
        </svg>
        """, 760, 214);
}
