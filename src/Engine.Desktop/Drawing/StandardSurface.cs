namespace Brinewake.Engine.Desktop;

/// <summary>The surface of what brings no shader: sun and ambient light at each corner, which is cheap without a graphics card.</summary>
static class StandardSurface
{
    public static readonly ShaderSource Source = new("Standard",
        """
        #version 330
        in vec3 vertexPosition;
        in vec2 vertexTexCoord;
        in vec3 vertexNormal;
        in vec4 vertexColor;
        uniform mat4 mvp;
        uniform mat4 matModel;
        uniform vec4 colDiffuse;
        uniform vec3 sunDirection;
        uniform vec3 sunColor;
        uniform vec3 ambient;
        uniform vec3 spotPlace;
        uniform vec3 spotDirection;
        uniform vec3 spotColor;
        uniform vec2 spotReach;
        uniform float pixel;
        uniform float unlit;
        uniform float adds;
        uniform vec4 fogColor;
        uniform vec2 fogRange;
        out vec2 place;
        out vec4 tint;
        void main()
        {
            // On the band around a mesh the opacity says where a corner moves, by a pixel, to fade out there.
            float code = floor(vertexColor.a * 255.0 + 0.5);
            float turn = (code - 1.0) / 253.0 * 6.2831853;
            vec3 position = vertexPosition + vec3(cos(turn), sin(turn), 0.0) * (pixel * min(code, 1.0));
            float opacity = pixel > 0.0 ? 1.0 - min(code, 1.0) : vertexColor.a;
            gl_Position = mvp * vec4(position, 1.0);
            vec3 normal = normalize(mat3(matModel) * vertexNormal);
            vec3 light = ambient + sunColor * max(dot(normal, sunDirection), 0.0);
            vec3 toSpot = spotPlace - (matModel * vec4(vertexPosition, 1.0)).xyz;
            float far = length(toSpot);
            toSpot /= max(far, 0.0001);
            float cone = smoothstep(spotReach.x, mix(spotReach.x, 1.0, 0.3), dot(-toSpot, spotDirection));
            light += spotColor * (cone * max(dot(normal, toSpot), 0.0) * max(0.0, 1.0 - far / spotReach.y));
            vec4 color = vec4(vertexColor.rgb, opacity) * colDiffuse;
            color.rgb *= mix(light, vec3(1.0), unlit);
            float fog = fogColor.a * clamp((gl_Position.w - fogRange.x) / (fogRange.y - fogRange.x), 0.0, 1.0);
            color.rgb = mix(color.rgb, fogColor.rgb, fog);
            tint = vec4(color.rgb * color.a, color.a * (1.0 - adds));
            place = vertexTexCoord;
        }
        """,
        """
        #version 330
        in vec2 place;
        in vec4 tint;
        uniform sampler2D texture0;
        out vec4 finalColor;
        void main()
        {
            finalColor = texture(texture0, place) * tint;
        }
        """);
}
