using System.Numerics;

namespace Pemko.Engine.Motion;

/// <summary>Leads one property of one object or component along a course.</summary>
sealed class ValueAnimation<T> : Animation where T : class
{
    readonly T target;
    readonly Property<T> property;
    readonly Course course;
    Vector4 start;

    public ValueAnimation(T target, Property<T> property, Course course, float seconds) : base(target)
    {
        (this.target, this.property, this.course) = (target, property, course);
        Length = Finite(seconds);
    }

    private protected override void ReadStart() => start = property.Read(target);

    private protected override void Show(double progress) => property.Write(target, course(start, Eased((float)progress)));
}
