namespace Engine.Animation;

enum ParameterKind { Number, Whole, Switch, Trigger, Curve, Course }
