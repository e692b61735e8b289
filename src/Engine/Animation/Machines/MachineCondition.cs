namespace Engine.Animation;

sealed record MachineCondition(int Parameter, string Compare, float Value)
{
    public bool Holds(float[] values)
    {
        var value = values[Parameter];
        return Compare switch
        {
            "=" => value == Value,
            "<" => value < Value,
            ">" => value > Value,
            "<=" => value <= Value,
            _ => value >= Value,
        };
    }
}
