/*
 * Marks the model type of permission priming and adds no members.
 */
using Modules.Common.Mvp;

namespace Modules.ConnectionCenter;

public interface IPermissionPrimingModel : IModel;
