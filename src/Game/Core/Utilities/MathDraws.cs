namespace Game.Core.Utilities;

/// <summary>What the game adds to <see cref="Math"/>: random draws, rounding, easing and what the picture shows.</summary>
public static class MathDraws
{
    extension(Math)
    {
        public static float SqrMag(float f) => f * f;

        public static float RandomFloat(float min, float max) =>
            App.Current.Rng.Float(Math.Min(min, max), Math.Max(min, max));

        public static float RandomFloat01() => App.Current.Rng.Float();

        /// <summary>Both bounds may come, in whichever order they are given. With a sign, every third is negative.</summary>
        public static int RandomInt(int min, int max, bool sign = false)
        {
            int drawn = App.Current.Rng.Int(Math.Min(min, max), Math.Max(min, max) + 1);
            return sign ? drawn * Math.RandomSign() : drawn;
        }

        /// <summary>-1 once in three times, else 1.</summary>
        public static int RandomSign() => App.Current.Rng.Int(3) == 0 ? -1 : 1;

        public static bool RandomBool() => App.Current.Rng.Int(2) == 0;

        /// <summary>To the nearest whole number, halves away from zero.</summary>
        public static int RoundFromZeroToInt(float value) => (int)MathF.Round(value, MidpointRounding.AwayFromZero);

        public static float Rate2Percent(float percent, float rate) => MathF.Round(rate * 0.01f * percent);

        public static float EaseInCirc(float start, float end, float value) =>
            start - (end - start) * (MathF.Sqrt(1 - value * value) - 1);

        /// <summary>Whether the picture shows that place of the world.</summary>
        public static bool WorldPointInViewport(Vector2 worldPoint) =>
            App.Current.Screen.Bounds.Contains(App.Current.Views.FromWorld(worldPoint));

        /// <summary>In pixels of the window, from its top left corner.</summary>
        public static Vector2 WorldPointToScreenSpace(Vector2 worldPoint) =>
            App.Current.Screen.ToPixel(App.Current.Views.FromWorld(worldPoint));

        /// <summary>The world is flat, so a point of the window has one place in it.</summary>
        public static Vector2 ScreenPointToWorldPointOnPlane(Vector2 screenPoint) =>
            App.Current.Views.ToWorld(App.Current.Screen.ToDesign(screenPoint));
    }
}
