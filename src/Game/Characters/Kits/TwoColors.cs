namespace Game.Characters;

/// <summary>Crowd, flags and shirt icons are painted in two colours, which have the same names in all of them.</summary>
static class TwoColors
{
    extension(Material material)
    {
        internal SKColorF ColorA => material.ExactColor("_ColorA");
        internal SKColorF ColorB => material.ExactColor("_ColorB");

        internal void SetColors(SKColorF first, SKColorF second)
        {
            material.Set("_ColorA", first);
            material.Set("_ColorB", second);
        }

        /// <summary>As it was set, not rounded to bytes.</summary>
        internal SKColorF ExactColor(string name)
        {
            var value = material.Vector(name);
            return new(value.X, value.Y, value.Z, value.W);
        }
    }
}
