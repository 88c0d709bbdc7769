// Depth of field: blurs what is far behind the play area or right in front of the camera.
in vec2 uv;

uniform sampler2D colourTexture;
uniform sampler2D depthTexture;
uniform vec2 texelSize;        // in texture coordinates
uniform vec2 clipPlanes;       // distances of the near and the far plane
uniform vec4 focus;            // nearest and farthest sharp distance; growth of the blur in front and behind, in pixels per unit
uniform float maxBlurRadius;   // in pixels

out vec4 result;

// Sample offsets within a disc of radius 1.
const vec2 disc[12] = vec2[](
    vec2(.204, .0), vec2(-.261, .239), vec2(.04, -.455), vec2(.33, .43), vec2(-.603, -.106), vec2(.571, -.364),
    vec2(-.193, .71), vec2(-.365, -.702), vec2(.797, .29), vec2(-.817, .349), vec2(.367, -.859), vec2(.338, .924));

float blurRadiusAt(vec2 samplePosition)
{
    float depth = texture(depthTexture, samplePosition).r * 2. - 1.;
    float cameraDistance = 2. * clipPlanes.x * clipPlanes.y / (clipPlanes.y + clipPlanes.x - depth * (clipPlanes.y - clipPlanes.x));
    return min(max((focus.x - cameraDistance) * focus.z, (cameraDistance - focus.y) * focus.w), maxBlurRadius);
}

void main()
{
    float ownRadius = blurRadiusAt(uv);
    vec4 sum = vec4(texture(colourTexture, uv).rgb, 1);
    for (int i = 0; i < 12; i++)
    {
        // A sharp neighbour must not bleed into a blurred pixel, but a blurred one may spread over its own edge.
        vec2 samplePosition = uv + disc[i] * texelSize * maxBlurRadius;
        float sampleDistance = length(disc[i]) * maxBlurRadius;
        float sampleRadius = blurRadiusAt(samplePosition);
        float weight = smoothstep(sampleDistance - 1., sampleDistance + .5, min(sampleRadius, max(ownRadius, sampleRadius)));
        sum += vec4(texture(colourTexture, samplePosition).rgb, 1) * weight;
    }
    result = vec4(sum.rgb / sum.a, 1);
}
